import type { InstrumentConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { phrase } from '@/translations';
import {
  editTrade,
  emptyTrade,
  getFields,
  type TradeEdit,
  type TradeMarket,
  type TradeState,
  type TradeView,
  viewTrade,
} from './trade_state';

const { Buy, Sell } = OrderSide;

const level = (Side: OrderSide, Price: number, Quantity: number) => ({ Side, Price, Quantity }) as Level2Row;
const instrument = {
  quantityIncrement: 0.0001,
  priceIncrement: 0.01,
  minimumQuantity: 0.001,
} as InstrumentConfig;

const market: TradeMarket = {
  asset: { productId: 1, symbol: 'BTC' },
  quote: { productId: 7, symbol: 'CAD' },
  instrument,
  levels: [
    level(Sell, 101, 2),
    level(Sell, 100, 1),
    level(Sell, 100.5, 0),
    level(Buy, 98, 1),
    level(Buy, 99, 0.5),
  ],
  positions: [
    { ProductId: 1, ProductSymbol: 'BTC', Amount: 0.81237, Hold: 0.1 },
    { ProductId: 7, ProductSymbol: 'CAD', Amount: 260.459, Hold: 10 },
  ],
};
const emptyBook = { ...market, levels: [] };

const applyEdits = (side: OrderSide, edits: TradeEdit[], where = market) =>
  edits.reduce<TradeState>((state, edit) => editTrade(state, edit, where), emptyTrade(side));

test.each<[string, OrderSide, TradeEdit[], string, string]>([
  ['a buy by quantity', Buy, [{ quantity: '2' }], '2', '201'],
  ['a total that needs exact decimals', Buy, [{ quantity: '0.1' }], '0.1', '10'],
  ['a sell by quantity', Sell, [{ quantity: '1' }], '1', '98.5'],
  ['a buy by total', Buy, [{ total: '150' }], '1.495', '150'],
  ['a sell by total', Sell, [{ total: '98.5' }], '1', '98.5'],
  ['a total after other input', Buy, [{ quantity: '3' }, { total: '1' }, { total: '150' }], '1.495', '150'],
  ['a quantity after a total', Buy, [{ total: '150' }, { quantity: '1' }], '1', '100'],
  ['a quantity that ends with a point', Buy, [{ quantity: '1.' }], '1.', '100'],
  ['a quantity that is only a point', Buy, [{ quantity: '.' }], '.', ''],
  ['a cleared total', Buy, [{ quantity: '1' }, { total: '' }], '', ''],
  ['a quantity of 0', Buy, [{ total: '150' }, { quantity: '0.0' }], '0.0', ''],
  ['the whole order book', Buy, [{ quantity: '3' }], '3', '302'],
  ['a quantity beyond the order book', Buy, [{ total: '5' }, { quantity: '3.0001' }], '3.0001', ''],
  ['a total beyond the order book', Buy, [{ quantity: '1' }, { total: '302.01' }], '', '302.01'],
  ['100% of the money, in whole cents', Buy, [{ part: 1 }], '2.4896', '250.45'],
  ['25% of the money', Buy, [{ part: 0.25 }], '0.6261', '62.61'],
  ['100% of the asset', Sell, [{ part: 1 }], '0.7123', '70.30'],
])('fills in quantity and total of a trade: %s', (_, side, edits, quantity, total) => {
  expect(applyEdits(side, edits)).toMatchObject({ side, quantity, total });
});

test.each([
  ['an empty order book', emptyBook],
  ['a pair without a market', { ...market, instrument: undefined }],
  ['an order book without quantities', { ...market, levels: [level(Sell, 100, 0)] }],
])('shows no price, and disables the order button, for %s', (_, where) => {
  expect(applyEdits(Buy, [{ quantity: '1' }], where)).toMatchObject({ quantity: '1', total: '' });
  const state = applyEdits(Buy, [{ total: '100' }], where);
  expect(state).toMatchObject({ quantity: '', total: '100' });
  expect(viewTrade(state, where)).toMatchObject({ price: undefined, canSend: false });
});

test.each<[string, number, TradeEdit, quantity: string, problem: string | undefined]>([
  ['typed between two steps', 0.005, { quantity: '2.398' }, '2.398', 'Size in steps of 0.005'],
  ['typed on a step', 0.005, { quantity: '2.395' }, '2.395', undefined],
  ['typed with a trailing decimal point', 0.5, { quantity: '1.' }, '1', undefined],
  ['calculated from a total', 0.005, { total: '75.99' }, '0.755', undefined],
  ['calculated from a part of the balance', 0.005, { part: 0.5 }, '1.245', undefined],
])(
  "accepts typed quantities only in multiples of the market's quantity step: %s",
  (_, quantityIncrement, edit, quantity, problem) => {
    const where = { ...market, instrument: { ...instrument, quantityIncrement } };
    const view = viewTrade(applyEdits(Buy, [edit], where), where);
    expect(view).toMatchObject({ quantity, canSend: !problem });
    expect(view.problem).toBe(problem);
  },
);

test('fills in 25% of the balance to the cent, even if market prices are in whole dollars', () => {
  const where = { ...market, instrument: { ...instrument, priceIncrement: 1 } };
  expect(applyEdits(Buy, [{ part: 0.25 }], where).total).toBe('62.61');
});

const EXCEEDS = 'simple_trading:exceeds_limit';
const NO_FUNDS = 'simple_trading:insufficient_funds';

test.each<[string, OrderSide, TradeEdit[], string, boolean]>([
  ['an empty form', Buy, [], 'Buy BTC', false],
  ['a valid buy', Buy, [{ quantity: '1' }], 'Buy BTC', true],
  ['a valid sell', Sell, [{ quantity: '0.7' }], 'Sell BTC', true],
  ['the minimum quantity', Buy, [{ quantity: '0.001' }], 'Buy BTC', true],
  ['less than the minimum quantity', Buy, [{ quantity: '0.0009' }], 'Buy BTC', false],
  ['a buy for the whole balance', Buy, [{ part: 1 }], 'Buy BTC', true],
  ['a buy for one cent more than the balance', Buy, [{ total: '250.46' }], NO_FUNDS, false],
  ['a sell of more than the balance', Sell, [{ quantity: '0.7124' }], NO_FUNDS, false],
  ['a quantity beyond order book and balance', Buy, [{ quantity: '3.1' }], EXCEEDS, false],
  ['a total beyond order book and balance', Buy, [{ total: '302.01' }], EXCEEDS, false],
  ['a sell that exceeds the order book', Sell, [{ quantity: '1.6' }], EXCEEDS, false],
])(
  'chooses the text of the order button, and whether the button is enabled, for %s',
  (_, side, edits, caption, canSend) => {
    expect(viewTrade(applyEdits(side, edits), market)).toMatchObject({ caption, canSend });
  },
);

/** Returns the market after a price change, with a single ask in its order book. */
const marketAt = (price: number, quantity = 3): TradeMarket => ({
  ...market,
  levels: [level(Sell, price, quantity)],
});

test.each<[string, TradeEdit, TradeMarket, Partial<TradeView>]>([
  ['the whole balance buys less', { part: 1 }, marketAt(110), { quantity: '2.2768', canSend: true }],
  ['the whole balance buys more', { part: 1 }, marketAt(90), { quantity: '2.7827', canSend: true }],
  [
    'a total buys less',
    { total: '150' },
    marketAt(110),
    { quantity: '1.3636', worth: '149.99', canSend: true },
  ],
  ['a quantity costs more', { quantity: '2' }, marketAt(110), { quantity: '2', worth: '220', canSend: true }],
  [
    'a quantity costs more than the balance',
    { quantity: '2' },
    marketAt(130),
    { caption: NO_FUNDS, canSend: false },
  ],
  [
    'a total exceeds the order book',
    { total: '150' },
    marketAt(100, 1),
    { caption: EXCEEDS, canSend: false },
  ],
  [
    'a total buys less than the minimum quantity',
    { total: '0.2' },
    marketAt(201, 9),
    { hint: phrase('Minimum quantity: 0.001'), canSend: false },
  ],
])('after a change of the market price, recalculates the order: %s', (_, edit, now, expected) => {
  expect(viewTrade(applyEdits(Buy, [edit]), now)).toMatchObject(expected);
});

test('after a change of the market price, keeps the quantity of a sell order for 50% of the balance', () => {
  const state = applyEdits(Sell, [{ part: 0.5 }]);
  const now = { ...market, levels: [level(Buy, 50, 9)] };
  expect(viewTrade(state, now)).toMatchObject({ quantity: '0.3561', worth: '17.80', canSend: true });
});

test('explains that an asset is not traded against the chosen currency', () => {
  const { hint, canSend } = viewTrade(applyEdits(Buy, [{ quantity: '1' }]), {
    ...market,
    instrument: undefined,
  });
  expect([hint, canSend]).toEqual(['BTC isn’t traded against CAD.', false]);
});

test('when the market price changes, keeps the displayed total unless the new total exceeds the balance', () => {
  const state = applyEdits(Buy, [{ quantity: '2' }]);
  const shown = (where: TradeMarket) => getFields(state, viewTrade(state, where));
  expect(shown(marketAt(110))).toEqual({ side: Buy, quantity: '2', total: '201' });
  expect(shown(marketAt(130))).toEqual({ side: Buy, quantity: '2', total: '260' }); // exceeds the balance of 250.45
});

test('disables the order button while the order book or the balance is empty or unknown', () => {
  const state = applyEdits(Buy, [{ quantity: '2' }]);
  expect(viewTrade(state, market)).toMatchObject({ balance: '250.45', price: 100.5, canSend: true });
  expect(viewTrade(state, emptyBook)).toMatchObject({ caption: EXCEEDS, price: undefined, canSend: false });
  const unknown = { ...market, levels: undefined };
  expect(viewTrade(state, unknown)).toMatchObject({ problem: undefined, price: undefined, canSend: false });
  const viewWithPositions = (positions: TradeMarket['positions']) =>
    viewTrade(state, { ...market, positions });
  expect(viewWithPositions([{ ProductId: 7, ProductSymbol: 'CAD', Amount: 0, Hold: 0 }])).toMatchObject({
    balance: '0',
    caption: NO_FUNDS,
    canSend: false,
  });
  const unread = { ProductId: 7, ProductSymbol: 'CAD', Hold: 0 };
  for (const positions of [[], [unread]])
    expect(viewWithPositions(positions)).toMatchObject({
      balance: undefined,
      caption: 'Buy BTC',
      canSend: false,
    });
});
