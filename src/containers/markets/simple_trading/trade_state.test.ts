/*
 * Checks the arithmetic of a trade without rendering anything. `applyEdits` replays user input
 * into a draft at one set of prices, and `view` evaluates a draft at the same or at different
 * prices; passing a different market to the second step simulates a price change after typing. The
 * tables share one small order book and one pair of balances, so their expected numbers can be
 * worked out by hand.
 */
import type { InstrumentConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import type { EnginePosition } from '@/services/trading/engine_position';
import { emptyDraft, enterAmount, enterShare, type OrderDraft } from '@/services/trading/order_draft';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { phrase } from '@/translations';
import { getTradeMarket, type TradePair, viewTrade } from './trade_state';

const { Buy, Sell } = OrderSide;

/**
 * The cast allows rows that carry just the three properties set here.
 */
const level = (Side: OrderSide, Price: number, Quantity: number) => ({ Side, Price, Quantity }) as Level2Row;
/**
 * Quantities move in steps of 0.0001 and prices in cents, and an order needs at least 0.001.
 */
const instrument = {
  quantityIncrement: 0.0001,
  priceIncrement: 0.01,
  minimumQuantity: 0.001,
} as InstrumentConfig;

type Market = TradePair & { levels?: Level2Row[]; positions: EnginePosition[] };

/**
 * The rows are deliberately unsorted and include an empty one. Buying takes 1 at 100, then 2 at
 * 101; selling takes 0.5 at 99, then 1 at 98. After subtracting held amounts and rounding down,
 * 0.7123 BTC and 250.45 CAD are available.
 */
const market: Market = {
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

/** A change that the user makes in the order form: a typed amount, or a fraction of the balance such as 0.25. */
type Edit = { size: string } | { total: string } | { share: number };

function applyEdits(side: OrderSide, edits: Edit[], where = market) {
  // Prices and balances are fixed once, so every edit in the list is applied to the same market.
  const now = getTradeMarket(where, where.levels, where.positions);
  const apply = (draft: OrderDraft, edit: Edit) => {
    if ('share' in edit) return enterShare(draft, edit.share, now);
    return 'size' in edit
      ? enterAmount(draft, 'size', edit.size, now)
      : enterAmount(draft, 'total', edit.total, now);
  };
  // Each edit starts from the draft that the previous one left, as when a user types in one field
  // after the other.
  return edits.reduce(apply, emptyDraft(OrderType.Market, side));
}

/**
 * Evaluates a draft and turns its decimals into strings, so that tables can compare plain values.
 * A missing balance stays undefined, which differs from '0'.
 */
function view(draft: OrderDraft, where = market) {
  const trade = viewTrade(draft, where, getTradeMarket(where, where.levels, where.positions));
  const { order, total, balance } = trade;
  return { ...trade, size: order.size, total: total.toFixed(), balance: balance?.toFixed() };
}

// Expected values follow from walking the order book. Buying 2 costs 100 + 101 = 201. For 150, the
// first 100 buys 1 and the other 50 buys 50 / 101 = 0.4950, together 1.495. A quarter of 250.45 is
// 62.61 after rounding down, which buys 0.6261 at 100. Selling 0.7123 yields 49.50 + 0.2123 × 98 =
// 70.30.
test.each<[string, OrderSide, Edit[], string, string]>([
  ['a buy by quantity', Buy, [{ size: '2' }], '2', '201'],
  ['a total that needs exact decimals', Buy, [{ size: '0.1' }], '0.1', '10'],
  ['a sell by quantity', Sell, [{ size: '1' }], '1', '98.5'],
  ['a buy by total', Buy, [{ total: '150' }], '1.495', '150'],
  ['a sell by total', Sell, [{ total: '98.5' }], '1', '98.5'],
  ['a total after other input', Buy, [{ size: '3' }, { total: '1' }, { total: '150' }], '1.495', '150'],
  ['a quantity after a total', Buy, [{ total: '150' }, { size: '1' }], '1', '100'],
  ['a quantity that ends with a point', Buy, [{ size: '1.' }], '1.', '100'],
  ['a quantity that is only a point', Buy, [{ size: '.' }], '.', ''],
  ['a cleared total', Buy, [{ size: '1' }, { total: '' }], '', ''],
  ['a quantity of 0', Buy, [{ total: '150' }, { size: '0.0' }], '0.0', ''],
  ['the whole order book', Buy, [{ size: '3' }], '3', '302'],
  ['a quantity beyond the order book', Buy, [{ total: '5' }, { size: '3.0001' }], '3.0001', ''],
  ['a total beyond the order book', Buy, [{ size: '1' }, { total: '302.01' }], '', '302.01'],
  ['100% of the money, in whole cents', Buy, [{ share: 1 }], '2.4896', '250.45'],
  ['25% of the money', Buy, [{ share: 0.25 }], '0.6261', '62.61'],
  ['100% of the asset', Sell, [{ share: 1 }], '0.7123', '70.30'],
])('fills in quantity and total of a trade: %s', (_, side, edits, size, total) => {
  expect(applyEdits(side, edits)).toMatchObject({ side, size, total });
});

// In these cases nothing can be calculated, so the typed field keeps its text and the other one
// stays empty.
test.each([
  ['an empty order book', emptyBook],
  ['a pair without a market', { ...market, instrument: undefined }],
  ['an order book without quantities', { ...market, levels: [level(Sell, 100, 0)] }],
])('shows no price, and disables the order button, for %s', (_, where) => {
  expect(applyEdits(Buy, [{ size: '1' }], where)).toMatchObject({ size: '1', total: '' });
  const state = applyEdits(Buy, [{ total: '100' }], where);
  expect(state).toMatchObject({ size: '', total: '100' });
  expect(view(state, where)).toMatchObject({ price: undefined, canSend: false });
});

// A typed quantity off the step is reported, not silently changed: 2.398 lies between 2.395 and
// 2.400. A calculated one is rounded down instead: 75.99 / 100 = 0.7599 becomes 0.755.
test.each<[string, number, Edit, size: string, problem: string | undefined]>([
  ['typed between two steps', 0.005, { size: '2.398' }, '2.398', 'Size in steps of 0.005'],
  ['typed on a step', 0.005, { size: '2.395' }, '2.395', undefined],
  ['typed with a trailing decimal point', 0.5, { size: '1.' }, '1', undefined],
  ['calculated from a total', 0.005, { total: '75.99' }, '0.755', undefined],
  ['calculated from a part of the balance', 0.005, { share: 0.5 }, '1.245', undefined],
])(
  "accepts typed quantities only in multiples of the market's quantity step: %s",
  (_, quantityIncrement, edit, size, problem) => {
    // The same step is used for entering and for viewing; only the step differs from the shared
    // market.
    const where = { ...market, instrument: { ...instrument, quantityIncrement } };
    const shown = view(applyEdits(Buy, [edit], where), where);
    expect(shown).toMatchObject({ size, canSend: !problem });
    expect(shown.problem).toBe(problem);
  },
);

// A quarter of 250.45 is 62.6125. Rounding it to the price step of 1 would give 62 and leave money
// unspent.
test('fills in 25% of the balance to the cent, even if market prices are in whole dollars', () => {
  const where = { ...market, instrument: { ...instrument, priceIncrement: 1 } };
  expect(applyEdits(Buy, [{ share: 0.25 }], where).total).toBe('62.61');
});

const EXCEEDS = 'simple_trading:exceeds_limit';
const NO_FUNDS = 'simple_trading:insufficient_funds';

// The order of checks shows where two problems coincide: 3.1 BTC exceed both the 3 on offer and
// the balance, and the order book's limit is the one named. The boundaries count as valid, as with
// exactly 0.001 or the whole balance.
test.each<[string, OrderSide, Edit[], string, boolean]>([
  ['an empty form', Buy, [], 'Buy BTC', false],
  ['a valid buy', Buy, [{ size: '1' }], 'Buy BTC', true],
  ['a valid sell', Sell, [{ size: '0.7' }], 'Sell BTC', true],
  ['the minimum quantity', Buy, [{ size: '0.001' }], 'Buy BTC', true],
  ['less than the minimum quantity', Buy, [{ size: '0.0009' }], 'Buy BTC', false],
  ['a buy for the whole balance', Buy, [{ share: 1 }], 'Buy BTC', true],
  ['a buy for one cent more than the balance', Buy, [{ total: '250.46' }], NO_FUNDS, false],
  ['a sell of more than the balance', Sell, [{ size: '0.7124' }], NO_FUNDS, false],
  ['a quantity beyond order book and balance', Buy, [{ size: '3.1' }], EXCEEDS, false],
  ['a total beyond order book and balance', Buy, [{ total: '302.01' }], EXCEEDS, false],
  ['a sell that exceeds the order book', Sell, [{ size: '1.6' }], EXCEEDS, false],
])(
  'chooses the text of the order button, and whether the button is enabled, for %s',
  (_, side, edits, caption, canSend) => {
    expect(view(applyEdits(side, edits), market)).toMatchObject({ caption, canSend });
  },
);

/** Returns the market after a price change, with a single ask in its order book. */
const marketAt = (price: number, quantity = 3): Market => ({
  ...market,
  levels: [level(Sell, price, quantity)],
});

// What the user fixed stays fixed. A share or a total fixes the money, so the quantity is
// recalculated: 250.45 / 110 = 2.2768. A typed quantity stays, and its cost changes: 2 × 110 =
// 220. For a total of 0.2 at 201, rounding down leaves 0.0009, which is below the minimum.
test.each<[string, Edit, Market, Partial<ReturnType<typeof view>>]>([
  ['the whole balance buys less', { share: 1 }, marketAt(110), { size: '2.2768', canSend: true }],
  ['the whole balance buys more', { share: 1 }, marketAt(90), { size: '2.7827', canSend: true }],
  ['a total buys less', { total: '150' }, marketAt(110), { size: '1.3636', total: '149.99', canSend: true }],
  ['a quantity costs more', { size: '2' }, marketAt(110), { size: '2', total: '220', canSend: true }],
  [
    'a quantity costs more than the balance',
    { size: '2' },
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
])('recalculates the order when the market price changes: %s', (_, edit, now, expected) => {
  // The draft is made at the original prices and then viewed at the new ones.
  expect(view(applyEdits(Buy, [edit]), now)).toMatchObject(expected);
});

// For a sale, the share refers to the asset, not to money, so a price change leaves the quantity
// alone: half of the balance is 0.3561, which now yields 17.80 at 50.
test('keeps the quantity of a sell order for 50% of the balance when the market price changes', () => {
  const state = applyEdits(Sell, [{ share: 0.5 }]);
  const now = { ...market, levels: [level(Buy, 50, 9)] };
  expect(view(state, now)).toMatchObject({ size: '0.3561', total: '17.8', canSend: true });
});

// The missing market is explained in the hint, although the typed quantity itself would be fine.
test('explains that an asset is not traded against the chosen currency', () => {
  const { hint, canSend } = view(applyEdits(Buy, [{ size: '1' }]), {
    ...market,
    instrument: undefined,
  });
  expect([hint, canSend]).toEqual(['BTC isn’t traded against CAD.', false]);
});

// At 110 the real cost is 220, still affordable, so the field keeps 201 instead of changing under
// the user's eyes. At 130 the cost of 260 is more than the balance, and the field must show why
// the order is blocked.
test('updates the displayed total after a price change only if the new total exceeds the balance', () => {
  const state = applyEdits(Buy, [{ size: '2' }]);
  const shown = (where: Market) => view(state, where).fields;
  expect(shown(marketAt(110))).toMatchObject({ size: '2', total: '201' });
  expect(shown(marketAt(130))).toMatchObject({ size: '2', total: '260' }); // 260 exceeds the balance of 250.45
});

test('disables the order button while the order book or the balance is empty or unknown', () => {
  const state = applyEdits(Buy, [{ size: '2' }]);
  expect(view(state, market)).toMatchObject({ balance: '250.45', price: 100.5, canSend: true });
  expect(view(state, emptyBook)).toMatchObject({ caption: EXCEEDS, price: undefined, canSend: false });
  // An order book that hasn't loaded differs from an empty one: it disables the button without
  // blaming the amount.
  const unknown = { ...market, levels: undefined };
  expect(view(state, unknown)).toMatchObject({ problem: undefined, price: undefined, canSend: false });
  const viewWithPositions = (positions: Market['positions']) => view(state, { ...market, positions });
  expect(viewWithPositions([{ ProductId: 7, ProductSymbol: 'CAD', Amount: 0, Hold: 0 }])).toMatchObject({
    balance: '0',
    caption: NO_FUNDS,
    canSend: false,
  });
  // A position without an amount is as unknown as no position at all. Neither may be read as zero,
  // which would wrongly report insufficient funds.
  const unread = { ProductId: 7, ProductSymbol: 'CAD', Hold: 0 };
  for (const positions of [[], [unread]])
    expect(viewWithPositions(positions)).toMatchObject({
      balance: undefined,
      caption: 'Buy BTC',
      canSend: false,
    });
});

// Rounding this balance to cents would leave 0. It has to keep the five decimals of the price
// step, so that the cost of 0.025 × 0.04 = 0.001 fits into 0.00123.
test('can spend a small balance in bitcoin', () => {
  const positions = [{ ProductId: 3, ProductSymbol: 'BTC', Amount: 0.00123, Hold: 0 }];
  const where = {
    ...market,
    quote: { productId: 3, symbol: 'BTC' },
    instrument: { ...instrument, priceIncrement: 0.00001 },
    levels: [level(Sell, 0.04, 5)],
    positions,
  };
  const trade = view(applyEdits(Buy, [{ size: '0.025' }], where), where);
  expect([trade.balance, trade.canSend]).toEqual(['0.00123', true]);
});
