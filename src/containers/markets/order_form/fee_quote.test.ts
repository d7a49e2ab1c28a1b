import type { InstrumentConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { emptyDraft, type OrderDraft, type OrderMarket } from '@/services/trading/order_draft';
import { SET_ORDER_RULES } from '@/services/trading/order_rules';
import { viewOrder } from '@/services/trading/order_view';
import { OrderSide, OrderType, PegPriceType } from '@/services/trading/order_vocabulary';
import { formatQuote, isQuoteOf, quoteDraft } from './fee_quote';

const { Buy, Sell } = OrderSide;
const level = (Side: OrderSide, Price: number, Quantity: number) => ({ Side, Price, Quantity }) as Level2Row;

const market: OrderMarket = {
  instrument: {
    instrumentId: 7,
    product1Id: 1,
    product2Id: 5,
    quantityIncrement: 0.001,
    priceIncrement: 0.01,
  } as InstrumentConfig,
  levels: [level(Sell, 100, 1), level(Sell, 102, 1), level(Buy, 99, 5)],
  lastPrice: 98,
  rules: SET_ORDER_RULES,
};
const filled: Partial<OrderDraft> = {
  size: '2',
  limitPrice: '95',
  stopPrice: '90',
  trailingAmount: '5',
};

function quote(type: OrderType, side: OrderSide, more: Partial<OrderDraft> = filled) {
  const draft = { ...emptyDraft(type, side), total: type === OrderType.Market ? '202' : '', ...more };
  return quoteDraft(viewOrder(draft, market), market, 9);
}

test.each<[string, OrderType, OrderSide, object, string]>([
  [
    'market',
    OrderType.Market,
    Buy,
    { OrderType: 1, MakerTaker: 'Taker', Amount: '2', Quantity: '2', Price: 101 },
    '~ 1.5',
  ],
  [
    'limit',
    OrderType.Limit,
    Buy,
    { OrderType: 2, MakerTaker: 'Taker', Amount: 2, Quantity: 2, Price: 95 },
    '1.5',
  ],
  [
    'stop',
    OrderType.Stop,
    Sell,
    { OrderType: 3, MakerTaker: 'Taker', Amount: 2, Quantity: 2, Price: 90 },
    '~ 179.5',
  ],
  [
    'triggered stop',
    OrderType.Stop,
    Buy,
    { OrderType: 3, MakerTaker: 'Taker', Amount: 2, Quantity: 2, Price: 101 },
    '~ 1.5',
  ],
  [
    'stop limit',
    OrderType.StopLimit,
    Sell,
    { OrderType: 4, MakerTaker: 'Taker', Amount: 2, Quantity: 2, Price: 95 },
    '189.5',
  ],
  [
    'trailing stop',
    OrderType.TrailingStopMarket,
    Buy,
    { OrderType: 5, MakerTaker: 'Taker', Amount: 2, Price: 98 },
    '~ 1.5',
  ],
  [
    'trailing stop limit',
    OrderType.TrailingStopLimit,
    Sell,
    { OrderType: 6, MakerTaker: 'Taker', Amount: 2, Price: 0 },
    '~ 205.5',
  ],
  [
    'fill or kill',
    OrderType.FillOrKill,
    Sell,
    { OrderType: 2, MakerTaker: 'Taker', Amount: 2, Quantity: 2, Price: 0 },
    '~ 189.5',
  ],
  [
    'immediate or cancel',
    OrderType.IOC,
    Sell,
    { OrderType: 2, MakerTaker: 'Taker', Amount: 2, Quantity: 2, Price: 0 },
    '~ 189.5',
  ],
  [
    'reserve',
    OrderType.ReserveOrder,
    Sell,
    { OrderType: 2, MakerTaker: 'Taker', Amount: 2, Quantity: 2, Price: 0 },
    '~ 189.5',
  ],
])('requests and shows the fee of a %s order', (_, type, side, own, received) => {
  const feeQuote = quote(type, side);
  expect(feeQuote?.request).toStrictEqual({
    OMSId: 1,
    AccountId: 9,
    InstrumentId: 7,
    ProductId: side === Buy ? 5 : 1,
    Side: side,
    ...own,
  });
  expect(formatQuote(feeQuote && { quote: feeQuote, fee: '0.5' })).toMatchObject({ fees: '0.5', received });
});

test('requests no fee for an incomplete order, and shows placeholders instead of unknown amounts', () => {
  expect(quote(OrderType.Limit, Buy, {})).toBeUndefined();
  expect(quote(OrderType.Market, Buy, { size: '20', total: '' })).toBeUndefined();
  expect(quote(OrderType.StopLimit, Sell, { size: '2' })).toBeUndefined();
  const noPrice = quote(OrderType.Limit, Sell, { size: '2' });
  expect(formatQuote(noPrice && { quote: noPrice, fee: '1234.5' })).toEqual({
    fees: '1,234.5',
    received: '--.--',
    total: '--.--',
  });
  expect(formatQuote()).toEqual({ fees: '--.--', received: '--.--', total: '--.--' });
});

test.each([
  ['--.--', OrderType.FillOrKill],
  ['~ 0', OrderType.TrailingStopLimit],
  ['~ -2', OrderType.TrailingStopMarket],
])(
  'shows "%s" as the received amount if the fee exceeds the proceeds of a sale: order type %s',
  (received, type) => {
    const feeQuote = quote(type, Sell, { size: '1', limitPrice: '98', peg: PegPriceType.Last });
    expect(formatQuote(feeQuote && { quote: feeQuote, fee: '100' })).toMatchObject({ received });
  },
);

test.each<[string, OrderType, Partial<OrderDraft>, isValid: boolean]>([
  ['an unchanged order', OrderType.Limit, {}, true],
  ['the same size in another notation', OrderType.Limit, { size: '2.0' }, true],
  ['a different size', OrderType.Limit, { size: '3' }, false],
  ['a different price', OrderType.Limit, { limitPrice: '96' }, false],
  ['a market order after a price change', OrderType.Market, { total: '203' }, true],
])('checks whether a loaded fee still applies to the order in the form: %s', (_, type, more, isValid) => {
  const draft = { ...emptyDraft(type, Sell), ...filled, ...more };
  expect(isQuoteOf(viewOrder(draft, market), quote(type, Sell))).toBe(isValid);
});
