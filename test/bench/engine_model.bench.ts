import { fromWire, OpenOrder } from 'engine_model';
import { median } from './median';

const keys = Object.values(OpenOrder.fields).map(({ wire }) => [wire, 1]);
const names = { ChangeReason: 'NewInputAccepted', OrderState: 'Working', OrderType: 'Limit', Side: 'Sell' };
const order = JSON.stringify({ ...Object.fromEntries(keys), ...names });
const orders = JSON.parse(`[${Array(1000).fill(order)}]`);

const times = Array.from({ length: 51 }, () => {
  const start = performance.now();
  fromWire(OpenOrder, orders);
  return performance.now() - start;
});

console.log(`reading 1,000 open orders: ${median(times).toFixed(1)} ms (limit 16 ms)`);
