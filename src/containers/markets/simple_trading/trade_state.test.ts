import type { InstrumentConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { phrase } from '@/translations';
import {
  editTrade,
  emptyTrade,
  fieldsOf,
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

const play = (side: OrderSide, edits: TradeEdit[], where = market) =>
  edits.reduce<TradeState>((state, edit) => editTrade(state, edit, where), emptyTrade(side));

test.each<[string, OrderSide, TradeEdit[], string, string]>([
  ['a quantity is priced by what it takes', Buy, [{ quantity: '2' }], '2', '201'],
  ['to the cent where doubles miss it', Buy, [{ quantity: '0.1' }], '0.1', '10'],
  ['a sale takes the best bids', Sell, [{ quantity: '1' }], '1', '98.5'],
  ['a total takes what it pays for', Buy, [{ total: '150' }], '1.495', '150'],
  ['a total of a sale', Sell, [{ total: '98.5' }], '1', '98.5'],
  ['whatever stood there before', Buy, [{ quantity: '3' }, { total: '1' }, { total: '150' }], '1.495', '150'],
  ['the last edit leads', Buy, [{ total: '150' }, { quantity: '1' }], '1', '100'],
  ['a point waits for its decimals', Buy, [{ quantity: '1.' }], '1.', '100'],
  ['half an amount is none', Buy, [{ quantity: '.' }], '.', ''],
  ['an emptied field empties the other', Buy, [{ quantity: '1' }, { total: '' }], '', ''],
  ['so does a zero', Buy, [{ total: '150' }, { quantity: '0.0' }], '0.0', ''],
  ['all that the book holds', Buy, [{ quantity: '3' }], '3', '302'],
  ['a quantity beyond the book', Buy, [{ total: '5' }, { quantity: '3.0001' }], '3.0001', ''],
  ['a total beyond the book', Buy, [{ quantity: '1' }, { total: '302.01' }], '', '302.01'],
  ['all of the money, cut to cents', Buy, [{ part: 1 }], '2.4896', '250.45'],
  ['a quarter of it', Buy, [{ part: 0.25 }], '0.6261', '62.61'],
  ['all of the asset', Sell, [{ part: 1 }], '0.7123', '70.30'],
])('%s', (_, side, edits, quantity, total) => {
  expect(play(side, edits)).toMatchObject({ side, quantity, total });
});

test.each([
  ['an empty book', emptyBook],
  ['no market for the pair', { ...market, instrument: undefined }],
  ['a book that holds nothing', { ...market, levels: [level(Sell, 100, 0)] }],
])('%s has no price', (_, where) => {
  expect(play(Buy, [{ quantity: '1' }], where)).toMatchObject({ quantity: '1', total: '' });
  const state = play(Buy, [{ total: '100' }], where);
  expect(state).toMatchObject({ quantity: '', total: '100' });
  expect(viewTrade(state, where)).toMatchObject({ price: undefined, canSend: false });
});

test.each<[string, number, TradeEdit, quantity: string, problem: string | undefined]>([
  ['typed between them', 0.005, { quantity: '2.398' }, '2.398', 'Size in steps of 0.005'],
  ['typed so', 0.005, { quantity: '2.395' }, '2.395', undefined],
  ['typed in lots of a half', 0.5, { quantity: '1.' }, '1', undefined],
  ['of a total', 0.005, { total: '75.99' }, '0.755', undefined],
  ['of a part', 0.005, { part: 0.5 }, '1.245', undefined],
])('a quantity in steps: %s', (_, quantityIncrement, edit, quantity, problem) => {
  const where = { ...market, instrument: { ...instrument, quantityIncrement } };
  const view = viewTrade(play(Buy, [edit], where), where);
  expect(view).toMatchObject({ quantity, canSend: !problem });
  expect(view.problem).toBe(problem);
});

test('a part of the money keeps its cents where prices lie a dollar apart', () => {
  const where = { ...market, instrument: { ...instrument, priceIncrement: 1 } };
  expect(play(Buy, [{ part: 0.25 }], where).total).toBe('62.61');
});

const EXCEEDS = 'simple_trading:exceeds_limit';
const TOO_DEAR = 'simple_trading:insufficient_funds';

test.each<[string, OrderSide, TradeEdit[], string, boolean]>([
  ['nothing typed', Buy, [], 'Buy BTC', false],
  ['an order that can go', Buy, [{ quantity: '1' }], 'Buy BTC', true],
  ['a sale that can go', Sell, [{ quantity: '0.7' }], 'Sell BTC', true],
  ['the smallest one', Buy, [{ quantity: '0.001' }], 'Buy BTC', true],
  ['a smaller one', Buy, [{ quantity: '0.0009' }], 'Buy BTC', false],
  ['all of the balance', Buy, [{ part: 1 }], 'Buy BTC', true],
  ['more than that', Buy, [{ total: '250.46' }], TOO_DEAR, false],
  ['more than is owned', Sell, [{ quantity: '0.7124' }], TOO_DEAR, false],
  ['more than the book and the balance hold', Buy, [{ quantity: '3.1' }], EXCEEDS, false],
  ['a total beyond both', Buy, [{ total: '302.01' }], EXCEEDS, false],
  ['a sale beyond the book', Sell, [{ quantity: '1.6' }], EXCEEDS, false],
])('the button for %s', (_, side, edits, caption, canSend) => {
  expect(viewTrade(play(side, edits), market)).toMatchObject({ caption, canSend });
});

/** The asks a little later. */
const at = (price: number, quantity = 3): TradeMarket => ({
  ...market,
  levels: [level(Sell, price, quantity)],
});

test.each<[string, TradeEdit, TradeMarket, Partial<TradeView>]>([
  [
    'a share of the money buys less when the price rises',
    { part: 1 },
    at(110),
    { quantity: '2.2768', canSend: true },
  ],
  ['and more when it falls', { part: 1 }, at(90), { quantity: '2.7827', canSend: true }],
  ['so does a total', { total: '150' }, at(110), { quantity: '1.3636', worth: '149.99', canSend: true }],
  [
    'a quantity stays, and costs more',
    { quantity: '2' },
    at(110),
    { quantity: '2', worth: '220', canSend: true },
  ],
  ['until it costs too much', { quantity: '2' }, at(130), { caption: TOO_DEAR, canSend: false }],
  [
    'a total that the book no longer covers',
    { total: '150' },
    at(100, 1),
    { caption: EXCEEDS, canSend: false },
  ],
  [
    'one that buys too little by now',
    { total: '0.2' },
    at(201, 9),
    { hint: phrase('Minimum quantity: 0.001'), canSend: false },
  ],
])('by the time of the press: %s', (_, edit, now, expected) => {
  expect(viewTrade(play(Buy, [edit]), now)).toMatchObject(expected);
});

test('a share of the asset stays what it is when the market moves', () => {
  const state = play(Sell, [{ part: 0.5 }]);
  const now = { ...market, levels: [level(Buy, 50, 9)] };
  expect(viewTrade(state, now)).toMatchObject({ quantity: '0.3561', worth: '17.80', canSend: true });
});

test('an asset that has no such market says so', () => {
  const { hint, canSend } = viewTrade(play(Buy, [{ quantity: '1' }]), { ...market, instrument: undefined });
  expect([hint, canSend]).toEqual(['BTC isn’t traded against CAD.', false]);
});

test('the market moves the button and not the fields, until one of them explains the button', () => {
  const state = play(Buy, [{ quantity: '2' }]);
  const shown = (where: TradeMarket) => fieldsOf(state, viewTrade(state, where));
  expect(shown(at(110))).toEqual({ side: Buy, quantity: '2', total: '201' });
  expect(shown(at(130))).toEqual({ side: Buy, quantity: '2', total: '260' }); // of 250.45
});

test('without a book or a balance nothing can go', () => {
  const state = play(Buy, [{ quantity: '2' }]);
  expect(viewTrade(state, market)).toMatchObject({ balance: '250.45', price: 100.5, canSend: true });
  expect(viewTrade(state, emptyBook)).toMatchObject({ caption: EXCEEDS, price: undefined, canSend: false });
  const unknown = { ...market, levels: undefined };
  expect(viewTrade(state, unknown)).toMatchObject({ problem: undefined, price: undefined, canSend: false });
  const owning = (positions: TradeMarket['positions']) => viewTrade(state, { ...market, positions });
  expect(owning([{ ProductId: 7, ProductSymbol: 'CAD', Amount: 0, Hold: 0 }])).toMatchObject({
    balance: '0',
    caption: TOO_DEAR,
    canSend: false,
  });
  const unread = { ProductId: 7, ProductSymbol: 'CAD', Hold: 0 };
  for (const positions of [[], [unread]])
    expect(owning(positions)).toMatchObject({ balance: undefined, caption: 'Buy BTC', canSend: false });
});
