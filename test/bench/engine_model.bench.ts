/*
 * Times how long 1,000 open orders take to parse and to convert for the chart, and prints the
 * median of 51 runs for each.
 */
import { OpenOrder, transformResponse } from 'engine_model';
import { parsePayload } from '@/services/engine_parsers';
import { median } from './median';

const keys = Object.values(OpenOrder.fields).map(({ wire }) => [wire, 1]);
const names = { ChangeReason: 'NewInputAccepted', OrderState: 'Working', OrderType: 'Limit', Side: 'Sell' };
/**
 * `names` and `OrderId` come last, so they override the 1.
 */
const orders = JSON.stringify(
  Array.from({ length: 1000 }, (_, OrderId) => ({ ...Object.fromEntries(keys), ...names, OrderId })),
);

function time(read: (orders: object[]) => unknown) {
  const times = Array.from({ length: 51 }, () => {
    // Parses a fresh copy outside the timed part, so that no run gets objects that an earlier one
    // changed.
    const sent = JSON.parse(orders);
    const start = performance.now();
    read(sent);
    return performance.now() - start;
  });
  return `${median(times).toFixed(1)} ms (limit 16 ms)`;
}

console.log(`parsing 1,000 open orders: ${time((sent) => parsePayload('GetOpenOrders', sent))}`);
console.log(`converting them for the chart: ${time((sent) => transformResponse(OpenOrder, sent))}`);
