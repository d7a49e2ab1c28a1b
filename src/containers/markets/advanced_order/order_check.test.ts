/*
 * Tests how an order form turns into amounts, a button state and a fee request, without rendering
 * anything. Each case lists edits that are applied in order to an empty draft, just as a user
 * would make them. The resulting draft goes through viewOrder for its total and whether it can be
 * sent, and through quoteOrder for the request to the engine. Almost all cases share one small
 * market, so the expected numbers can be worked out by hand from its levels.
 */
import type { InstrumentConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { amountsOf } from '@/services/trading/order_amounts';
import {
  emptyDraft,
  enterAmount,
  enterShare,
  type OrderDraft,
  type OrderMarket,
  repriceDraft,
} from '@/services/trading/order_draft';
import { isFeeOf } from '@/services/trading/order_fee';
import { ADVANCED_ORDER_RULES } from '@/services/trading/order_rules';
import { viewOrder } from '@/services/trading/order_view';
import { OrderSide, OrderType, PegPriceType } from '@/services/trading/order_vocabulary';
import { BigNumber } from '@/utils/decimal';
import { cutTotal, getReceived, getSecondField, getTextButton, quoteOrder, resetFields } from './order_check';

const { Buy, Sell } = OrderSide;
const {
  Market,
  Limit,
  Stop,
  StopLimit,
  TrailingStopMarket,
  TrailingStopLimit,
  FillOrKill,
  IOC,
  ReserveOrder,
} = OrderType;
const level = (Side: OrderSide, Price: number, Quantity: number) => ({ Side, Price, Quantity }) as Level2Row;

/**
 * A buy can take 11 for 2100 in total, starting at 100; a sale can take 6, starting at 99. The
 * last price of 101 differs from both best prices, so a total reveals which of them was used.
 */
const market: OrderMarket = {
  instrument: {
    instrumentId: 7,
    product1Id: 1,
    product2Id: 5,
    product2Symbol: 'CAD',
    quantityIncrement: 0.0001,
    priceIncrement: 0.01,
    minimumQuantity: 0.01,
  } as InstrumentConfig,
  levels: [level(Sell, 200, 10), level(Sell, 100, 1), level(Buy, 99, 1), level(Buy, 90, 5)],
  lastPrice: 101,
  balances: { base: new BigNumber(2), quote: new BigNumber(1000) },
  rules: ADVANCED_ORDER_RULES,
};

/** Returns the order form after a change by the user. */
type Edit = (draft: OrderDraft, where: OrderMarket) => OrderDraft;

/**
 * Each edit gets the draft that the one before it returned, so their order matters. An empty list
 * gives the untouched form.
 */
const applyEdits = (type: OrderType, side: OrderSide, edits: Edit[], where = market) =>
  edits.reduce((draft, edit) => edit(draft, where), emptyDraft(type, side));

const size =
  (text: string): Edit =>
  (draft, where) =>
    enterAmount(draft, 'size', text, where);
/**
 * Which field this fills depends on the order type: the total for a market order, and a price or
 * the trailing amount for the others.
 */
const second =
  (text: string): Edit =>
  (draft, where) =>
    enterAmount(draft, getSecondField(draft.type), text, where);
/**
 * Fills the second amount that the order type asks for, such as a stop price, a limit offset or a
 * display quantity. The fallback is there because a type may have fewer than two amounts.
 */
const third =
  (text: string): Edit =>
  (draft, where) =>
    enterAmount(draft, amountsOf(draft.type)[1] ?? 'total', text, where);
const percent =
  (share: number): Edit =>
  (draft, where) =>
    enterShare(draft, share, where);
/**
 * Sets the peg directly on the draft, so no other field is recalculated by this edit.
 */
const pegTo =
  (peg: PegPriceType): Edit =>
  (draft) => ({ ...draft, peg });

// The expected texts are the size, the second field and the total. Half of the money is 500, which
// buys 1 at 100 and 2 at 200, hence 3. A chosen percentage is kept until a size is typed: 50%
// followed by a price of 250 gives 2, but after a typed size a new price changes only the total. A
// stop price that the market has already passed is ignored for the total: selling 2 with a stop at
// 150 brings 99 + 90 = 189.
test.each<[string, OrderType, OrderSide, Edit[], string, string, string]>([
  ['a total at market prices', Market, Buy, [second('1000')], '5.5', '1000', '1000'],
  ['a size at market prices', Market, Buy, [size('2')], '2', '300', '300'],
  ['50% of the asset', Market, Sell, [percent(0.5)], '1', '99', '99'],
  ['50% of the money', Market, Buy, [percent(0.5)], '3', '500', '500'],
  ['a size beyond the order book', Market, Buy, [size('12')], '12', '', ''],
  ['a total beyond the order book', Market, Buy, [size('1'), second('2101')], '', '2101', ''],
  ['a limit price and then 50%', Limit, Buy, [second('200'), percent(0.5)], '2.5', '200', '500'],
  ['50% without a limit price', Limit, Buy, [percent(0.5)], '', '', '500'],
  ['50% and then a limit price', Limit, Buy, [percent(0.5), second('250')], '2', '250', '500'],
  ['50% and then a size', Limit, Buy, [second('200'), percent(0.5), size('1')], '1', '200', '200'],
  [
    '25%, then a size and another price',
    Limit,
    Buy,
    [second('120'), percent(0.25), size('1'), size('2'), second('110')],
    '2',
    '110',
    '220',
  ],
  ['a stop buy below the market price', Stop, Buy, [second('50'), percent(0.5)], '3', '50', '500'],
  ['a stop sell above the market price', Stop, Sell, [second('150'), size('2')], '2', '150', '189'],
  ['a stop price and then 25%', Stop, Sell, [second('90'), percent(0.25)], '0.5', '90', '45'],
  ['a price that ends with a point', Limit, Buy, [size('1'), second('12.')], '1', '12.', '12'],
  [
    'a total that is rounded down to cents',
    FillOrKill,
    Buy,
    [size('0.5'), second('101.99')],
    '0.5',
    '101.99',
    '50.99',
  ],
  ['a reserve order', ReserveOrder, Buy, [size('2'), second('50'), third('0.5')], '2', '50', '100'],
  ['a stop-limit order', StopLimit, Buy, [size('2'), second('95'), third('90')], '2', '95', '190'],
  [
    'a trailing stop that follows the best ask',
    TrailingStopMarket,
    Buy,
    [size('2'), second('5'), pegTo(PegPriceType.Ask)],
    '2',
    '5',
    '210',
  ],
  ['a trailing stop', TrailingStopMarket, Buy, [size('2'), second('5')], '2', '5', '212'],
  ['a limit offset on a buy', TrailingStopLimit, Buy, [size('2'), second('5'), third('6')], '2', '5', '224'],
  [
    'a limit offset on a sell',
    TrailingStopLimit,
    Sell,
    [size('2'), second('5'), third('6')],
    '2',
    '5',
    '200',
  ],
  [
    'a change to a different order type',
    Limit,
    Buy,
    [size('2'), second('5'), (draft) => resetFields(draft, Stop, Buy)],
    '',
    '',
    '',
  ],
  [
    'the current order type and side chosen again',
    Limit,
    Buy,
    [size('2'), second('5'), (draft) => resetFields(draft, Limit, Buy)],
    '2',
    '5',
    '10',
  ],
])('fills in the size and the total of an order: %s', (_, type, side, edits, ...expected) => {
  const draft = applyEdits(type, side, edits);
  // A total that can't be worked out arrives as zero, which the cases write as an empty text.
  const total = cutTotal(viewOrder(draft, market).total, market.instrument);
  expect([draft.size, draft[getSecondField(draft.type)], total.isZero() ? '' : total.toFixed()]).toEqual(
    expected,
  );
});

// The amount that the user typed is kept and the other one follows. At a price of 50 a size of 2
// costs 100 instead of 300, and 200 buys 4 instead of 1.5.
test.each<[string, OrderType, Edit[], object]>([
  ['a typed size costs less after a price drop', Market, [size('2')], { size: '2', total: '100' }],
  ['a typed total buys more after a price drop', Market, [second('200')], { size: '4', total: '200' }],
])(
  'recalculates the amounts of a market order at the latest prices before sending it: %s',
  (_, type, edits, expected) => {
    const later = { ...market, levels: [level(Sell, 50, 10)] };
    expect(repriceDraft(applyEdits(type, Buy, edits), later)).toMatchObject(expected);
  },
);

// The total is (100 + 5) × 2 = 210. With the best bid of 99 it would be 208.
test("uses the best ask price for trailing orders until the market's price is known", () => {
  const draft = applyEdits(TrailingStopMarket, Sell, [size('2'), second('5')]);
  expect(viewOrder(draft, { ...market, lastPrice: undefined }).total.toFixed()).toBe('210');
});

const BUY = 'advanced_trading:exchange_modal.buy_order';
const SELL = 'advanced_trading:exchange_modal.sell_order';
const EXCEEDS_BOOK = 'simple_trading:exceeds_limit';
const NO_FUNDS = 'simple_trading:insufficient_funds';
const TRAILING = 'advanced_trading:order_form.trailing_problem';

// Only some problems get a text of their own; a missing amount or a size below the minimum merely
// disables the button. A size of 12 exceeds the order book even for a limit order. Unlike in the
// order sheet, a reserve order needs a display quantity here. A trailing sale must trigger above
// 0: 101 - 101 is refused, while 101 - 100.99 = 0.01 is accepted.
test.each<[string, OrderType, OrderSide, Edit[], text: string, isDisabled: boolean]>([
  ['an empty form', Market, Buy, [], BUY, true],
  ['a buy for all of the money', Market, Buy, [percent(1)], BUY, false],
  ['a size beyond the order book', Limit, Buy, [size('12'), second('1')], EXCEEDS_BOOK, true],
  ['a buy that costs more than the balance', Limit, Buy, [size('10'), second('100.01')], NO_FUNDS, true],
  ['a sell of more than the balance', Limit, Sell, [size('2.1'), second('100')], NO_FUNDS, true],
  ['a size below the minimum', Limit, Buy, [size('0.009'), second('100')], BUY, true],
  ['a limit order without a price', Limit, Buy, [size('1')], BUY, true],
  ['a stop-limit order without a stop price', StopLimit, Buy, [size('1'), second('95')], BUY, true],
  ['a complete stop-limit order', StopLimit, Buy, [size('1'), second('95'), third('90')], BUY, false],
  ['a trailing amount of 0', TrailingStopMarket, Buy, [size('1'), second('0')], BUY, true],
  ['a trailing stop without a limit offset', TrailingStopLimit, Buy, [size('1'), second('5')], BUY, false],
  ['a reserve order without a display quantity', ReserveOrder, Buy, [size('1'), second('95')], BUY, true],
  ['a reserve order that shows all', ReserveOrder, Buy, [size('1'), second('95'), third('1')], BUY, false],
  ['a reserve order that shows half', ReserveOrder, Buy, [size('1'), second('95'), third('0.5')], BUY, false],
  [
    'a reserve order that shows more than its size',
    ReserveOrder,
    Buy,
    [size('1'), second('95'), third('1.5')],
    'advanced_trading:order_form.display_problem',
    true,
  ],
  ['a size between two quantity steps', Market, Buy, [size('1.00005')], 'Size in steps of 0.0001', true],
  ['a sell that triggers at 0', TrailingStopMarket, Sell, [size('1'), second('101')], TRAILING, true],
  ['a sell that triggers at 0.01', TrailingStopMarket, Sell, [size('1'), second('100.99')], SELL, false],
])(
  'chooses the text of the order button, and whether the button is enabled, for %s',
  (_, type, side, edits, text, isDisabled) => {
    const view = viewOrder(applyEdits(type, side, edits), market);
    expect([getTextButton(view), !view.canSend]).toEqual([text, isDisabled]);
  },
);

// The market price in a request is the average over the levels used: (99 + 90) / 2 = 94.5 for a
// sale of 2. A stop at 150 has been passed already, so it asks with that same price but keeps its
// own order type. The fee of 0.4 is taken from the money on a sale, 189 - 0.4 = 188.6, and from
// the asset on a buy, 2 - 0.4 = 1.6. The tiny order brings in only 0.01, less than the fee, so no
// amount is shown.
test.each<[string, OrderType, OrderSide, Edit[], request: unknown[], received: string]>([
  ['market', Market, Sell, [size('2')], [1, '2', 94.5], '188.6'],
  ['limit', Limit, Sell, [size('2'), second('100')], [2, '2', '100'], '199.6'],
  ['trailing stop', TrailingStopMarket, Buy, [size('2'), second('5')], [5, '2', 101], '1.6'],
  ['fill or kill', FillOrKill, Buy, [size('2'), second('95')], [8, '2', '95'], '1.6'],
  ['immediate or cancel', IOC, Sell, [size('20'), second('95')], [10, '20', Infinity], '1899.6'],
  ['stop', Stop, Sell, [size('2'), second('90')], [3, '2', '90'], '179.6'],
  ['triggered stop', Stop, Sell, [size('2'), second('150')], [3, '2', 94.5], '188.6'],
  ['tiny limit', Limit, Sell, [size('0.01'), second('1')], [2, '0.01', '1'], '--.--'],
])(
  'requests the fee of a %s order, and subtracts the fee from the received amount',
  (_, type, side, edits, [OrderType, Amount, Price], received) => {
    // Within this callback `OrderType` is the number from the table, not the imported enum. The
    // strict comparison also tells the text '100' from the number 94.5, so typed prices must stay
    // text.
    const draft = applyEdits(type, side, edits);
    expect(quoteOrder(draft, market, 9)?.request).toStrictEqual({
      OMSId: 1,
      AccountId: 9,
      InstrumentId: 7,
      ProductId: side === Buy ? 5 : 1,
      Side: side,
      MakerTaker: 'Taker',
      OrderType,
      Amount,
      Quantity: Amount,
      Price,
    });
    expect(getReceived(viewOrder(draft, market), market.instrument, '0.4')).toBe(received);
  },
);

// For CAD the total is cut to cents before the fee is subtracted: 0.01 × 1.23456 becomes 0.01, and
// 0.01 - 0.000002 = 0.009998. For BTC the small digits remain, up to eight decimals: 0.0001 ×
// 0.03745 = 0.000003745 becomes 0.00000374.
test.each<[string, string, OrderType, Edit[], total: string, received: string]>([
  ['a limit order in bitcoin', 'BTC', Limit, [size('0.01'), second('0.03746')], '0.0003746', '0.0003726'],
  ['a market order in bitcoin', 'BTC', Market, [size('0.01')], '0.0003745', '0.0003725'],
  ['the smallest order in bitcoin', 'BTC', Limit, [size('0.0001'), second('0.03')], '0.000003', '0.000001'],
  ['the smallest market order in bitcoin', 'BTC', Market, [size('0.0001')], '0.00000374', '0.00000174'],
  ['a limit order in dollars', 'CAD', Limit, [size('0.01'), second('1.23456')], '0.01', '0.009998'],
  ['less than a cent', 'CAD', Limit, [size('0.01'), second('0.5')], '0', '--.--'],
])(
  'allows a small sell order, and cuts only totals in dollars: %s',
  (_, symbol, type, edits, total, received) => {
    const instrument = {
      ...market.instrument,
      product2Symbol: symbol,
      priceIncrement: 0.00001,
      minimumQuantity: 0.0001,
    };
    // The edits and the view need the same market, since a market order's total depends on its
    // levels.
    const where = { ...market, instrument, levels: [level(Buy, 0.03745, 5)] };
    const view = viewOrder(applyEdits(type, Sell, edits, where), where);
    // The order can be sent even where its total is cut to 0, so this check doesn't rest on the
    // total that is shown.
    expect(view.canSend).toBe(true);
    expect(quoteOrder(view.order, where, 0)).toBeDefined();
    expect(cutTotal(view.total, instrument).toFixed()).toBe(total);
    expect(getReceived(view, instrument, '0.000002')).toBe(received);
  },
);

// In the last case the edit touches only the peg, which has no effect on a market order's request.
// What differs is the average price, 94.5 before and 98 after, and that alone must not lead to a
// new request. The stop moves from 100, which the market had passed, to 90, which it hasn't, so
// the typed price starts to count.
test.each<[string, OrderType, Edit, isReused: boolean]>([
  ['a changed size', Market, size('1'), false],
  ['a changed limit price', Limit, second('99'), false],
  ['a changed stop price that the market has not passed', Stop, second('90'), false],
  ['a changed market price', Market, pegTo(PegPriceType.Ask), true],
])(
  'requests a new fee when the user changes the order, but not when the market price changes: %s',
  (_, type, edit, isReused) => {
    const edits = type === Market ? [size('2')] : [size('2'), second('100')];
    const earlier = quoteOrder(applyEdits(type, Sell, edits), market, 9);
    const moved = { ...market, levels: [level(Buy, 98, 10)] };
    const current = quoteOrder(applyEdits(type, Sell, [...edits, edit], moved), moved, 9);
    // If there were no current quote, this would be undefined and fail even the cases that expect
    // false.
    expect(current && isFeeOf(current.request, earlier?.request)).toBe(isReused);
  },
);
