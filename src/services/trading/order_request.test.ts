/*
 * Checks the complete engine request for each order type, starting from one form in which nearly
 * every field is filled. This shows that amounts left over from another order type don't get into
 * the request.
 */
import type { InstrumentConfig } from '@/config/web_config';
import type { OrderEntry } from './order_entry';
import { createOrderRequest } from './order_request';
import { OrderSide, OrderType, PegPriceType, TimeInForce } from './order_vocabulary';

/**
 * The cast is enough here because `createOrderRequest` reads only `instrumentId` from the
 * instrument.
 */
const instrument = { instrumentId: 7 } as InstrumentConfig;

/** Order form in which all fields are filled, as if the user had selected each order type in turn. */
const entry: Omit<OrderEntry, 'type'> = {
  side: OrderSide.Sell,
  size: '1234.',
  limitPrice: '95.',
  stopPrice: '100',
  trailingAmount: '5',
  limitOffset: '',
  displayQuantity: '10',
  timeInForce: TimeInForce.IOC,
  peg: PegPriceType.Bid,
};

/**
 * Fields expected for every type. The quantity also shows the normalization: the typed "1234."
 * loses its trailing point.
 */
const common = {
  OMSId: 1,
  AccountId: 9,
  InstrumentId: 7,
  ClientOrderId: 0,
  OrderIdOCO: 0,
  Side: 1,
  Quantity: '1234',
  UseDisplayQuantity: false,
};

// The form holds IOC (3), yet fill or kill expects 4, because its type determines the value.
// Likewise, both untrailed stop orders expect peg 3 although the form selects the bid, which is 2.
test.each<[string, OrderType, object]>([
  ['market', OrderType.Market, { OrderType: 1, TimeInForce: 0 }],
  ['limit', OrderType.Limit, { OrderType: 2, LimitPrice: '95', TimeInForce: 3 }],
  ['stop', OrderType.Stop, { OrderType: 3, StopPrice: '100', PegPriceType: 3, TimeInForce: 0 }],
  [
    'stop limit',
    OrderType.StopLimit,
    { OrderType: 4, StopPrice: '100', LimitPrice: '95', PegPriceType: 3, TimeInForce: 3 },
  ],
  ['trailing stop', OrderType.TrailingStopMarket, { OrderType: 5, PegPriceType: 2, TrailingAmount: '5' }],
  [
    'trailing stop limit',
    OrderType.TrailingStopLimit,
    { OrderType: 6, PegPriceType: 2, TrailingAmount: '5', LimitOffset: '', TimeInForce: 3 },
  ],
  ['fill or kill', OrderType.FillOrKill, { OrderType: 2, LimitPrice: '95', TimeInForce: 4 }],
  ['immediate or cancel', OrderType.IOC, { OrderType: 2, LimitPrice: '95', TimeInForce: 3 }],
  [
    'reserve',
    OrderType.ReserveOrder,
    { OrderType: 2, LimitPrice: '95', UseDisplayQuantity: true, DisplayQuantity: '10' },
  ],
])('creates the request to the engine for a %s order', (_, type, own) => {
  // `toStrictEqual` also rejects additional keys whose value is undefined. `own` comes last so
  // that a reserve order's `UseDisplayQuantity: true` replaces the common false.
  expect(createOrderRequest({ ...entry, type }, { accountId: 9, instrument })).toStrictEqual({
    ...common,
    ...own,
  });
});
