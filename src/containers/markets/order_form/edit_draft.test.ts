import type { InstrumentConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { emptyDraft, type OrderMarket, repriceDraft } from '@/services/trading/order_draft';
import { SET_ORDER_RULES } from '@/services/trading/order_rules';
import { viewOrder } from '@/services/trading/order_view';
import { OrderSide, OrderType, PegPriceType, TimeInForce } from '@/services/trading/order_vocabulary';
import { BigNumber } from '@/utils/decimal';
import { clearDraft, type DraftEdit, editDraft } from './edit_draft';

const { Buy, Sell } = OrderSide;
const { Market, Limit, Stop, StopLimit, TrailingStopMarket, TrailingStopLimit, FillOrKill, ReserveOrder } =
  OrderType;

const level = (Side: OrderSide, Price: number, Quantity: number) => ({ Side, Price, Quantity }) as Level2Row;

const market: OrderMarket = {
  instrument: { quantityIncrement: 0.0005, priceIncrement: 0.01, minimumQuantity: 0.001 } as InstrumentConfig,
  levels: [level(Sell, 200, 10), level(Sell, 100, 1), level(Buy, 99, 1), level(Buy, 98, 5)],
  lastPrice: 100,
  balances: { base: new BigNumber('0.1234567'), quote: new BigNumber(1000) },
  rules: SET_ORDER_RULES,
};

/**
 * Applies `steps` to an empty order form. For example, "size 25" enters a size at once, "size keys 25" enters it key by
 * key, and "+size" presses the plus button beside the size field.
 */
function editForm(type: OrderType, side: OrderSide, steps: string[], orderMarket = market) {
  let draft = emptyDraft(type, side);
  const edit = (change: DraftEdit) => {
    draft = editDraft(draft, change, orderMarket);
  };
  for (const step of steps) {
    const [name = '', value = '', text = ''] = step.split(' ');
    if (name === 'share') edit({ share: Number(value) });
    else if (name === 'offered') edit({ offered: value });
    else if (/^[+-]/.test(name))
      edit({ field: name.slice(1) as 'size', step: name.startsWith('+') ? 1 : -1 });
    else if (value !== 'keys') edit({ field: name as 'size', text: value });
    else
      for (let keys = 1; keys <= text.length; keys++)
        edit({ field: name as 'size', text: text.slice(0, keys) });
  }
  return draft;
}

/**
 * Returns a string with the size, the limit price and the total. An asterisk marks a total from which another amount is
 * calculated.
 */
const amounts = ({ size, limitPrice, total, follower }: ReturnType<typeof editForm>) =>
  [size, limitPrice, total].map((text) => text || '-').join(' ') + (total && follower !== 'total' ? '*' : '');

test.each<[string, OrderSide, string[], string]>([
  ['size and price set the total', Buy, ['size 2', 'limitPrice 100'], '2 100 200'],
  ['a total entered last changes the price', Buy, ['size 2', 'limitPrice 100', 'total 150'], '2 75 150'],
  ['a total that completes the order sets the size', Buy, ['limitPrice 100', 'total 300'], '3 100 300*'],
  ['a size after the total changes the price', Buy, ['limitPrice 100', 'total 300', 'size 4'], '4 75 300*'],
  [
    'a price after the total changes the size',
    Buy,
    ['limitPrice 100', 'total 300', 'limitPrice 50'],
    '6 50 300*',
  ],
  [
    'a second total changes the size',
    Buy,
    ['limitPrice 100', 'total 300', 'size 4', 'total 150'],
    '2 75 150*',
  ],
  ['each key of a typed total changes the price', Buy, ['size 2', 'total keys 150'], '2 75 150*'],
  [
    'a total that is emptied and typed again changes the size',
    Buy,
    ['limitPrice 10', 'total 30', 'total ', 'total keys 50'],
    '5 10 50*',
  ],
  ['without a total, the calculated size is 0', Buy, ['limitPrice 100', 'total 300', 'total '], '0 100 -'],
  ['without a total, the calculated price is 0', Buy, ['size 2', 'limitPrice 100', 'total '], '2 0 -'],
  ['a size of 0 empties the price', Buy, ['limitPrice 100', 'total 300', 'size 0'], '0 - 300*'],
  ['a price of 0 empties the size', Buy, ['limitPrice 100', 'total 300', 'limitPrice 0'], '- 0 300*'],
  ['an emptied price keeps the total', Buy, ['size 2', 'limitPrice 100', 'limitPrice '], '2 - 200'],
  ['a calculated size is rounded down', Buy, ['limitPrice 3', 'total 10'], '3.333 3 10*'],
  ['the calculated total is exact', Buy, ['size 100', 'limitPrice 1.15'], '100 1.15 115'],
  ['25% of the money sets the size once there is a price', Buy, ['share 0.25', 'limitPrice 50'], '5 50 250*'],
  ['50% of the money keeps the price', Buy, ['size 2', 'limitPrice 100', 'share 0.5'], '5 100 500*'],
  [
    'after 25% of the money, a typed size changes the total',
    Buy,
    ['limitPrice 100', 'share 0.25', 'size keys 1.5'],
    '1.5 100 150',
  ],
  [
    'after 25% of the money, the plus button changes the total',
    Buy,
    ['limitPrice 100', 'share 0.25', '+size'],
    '2.501 100 250.1',
  ],
  ['25% of the money and a size set the price', Buy, ['share 0.25', 'size keys 0.025'], '0.025 10000 250*'],
  ['a size and 25% of the money set the price', Buy, ['size 0.025', 'share 0.25'], '0.025 10000 250*'],
  [
    'after the price was calculated, 50% of the money changes the size',
    Buy,
    ['share 0.25', 'size 0.025', 'share 0.5'],
    '0.05 10000 500*',
  ],
  [
    'after the price was calculated, a new price stays when the size changes',
    Buy,
    ['share 0.25', 'size 2', 'offered 100', 'size 4'],
    '4 100 400',
  ],
  [
    'after 50% of the money, a new price changes the size',
    Buy,
    ['limitPrice 100', 'share 0.5', 'limitPrice 50'],
    '10 50 500*',
  ],
  ['100% of the asset keeps the price', Sell, ['limitPrice 100', 'total 300', 'share 1'], '0.123 100 12.3'],
  ['a price from the order book loses its commas', Buy, ['size 2', 'offered 45,123.5'], '2 45123.5 90247'],
  ['an empty row of the order book keeps the price', Buy, ['limitPrice 5', 'offered 0', 'offered '], '- 5 -'],
  ['plus and minus change the size by the minimum', Buy, ['+size', '+size', '-size'], '0.001 - -'],
  ['minus empties the smallest size', Buy, ['size 0.0005', '-size'], '- - -'],
  ['a size without a leading zero is valid', Buy, ['size .5', 'limitPrice 100'], '.5 100 50'],
])('calculates the amounts of a limit order: %s', (_, side, steps, expected) => {
  expect(amounts(editForm(Limit, side, steps))).toBe(expected);
});

test.each<[string, OrderSide, string[], string]>([
  ['the order book sets the total', Buy, ['size 2'], '2 - 300'],
  ['a total sets the size', Buy, ['total 1000'], '5.5 - 1000*'],
  ['a new total replaces the size', Buy, ['size 11', 'total 100'], '1 - 100*'],
  ['a sell order uses the bids', Sell, ['size 3'], '3 - 295'],
  ['a size beyond the order book has no total', Sell, ['size 7'], '7 - -'],
  ['plus and minus change the total by 10', Buy, ['+total', '+total', '-total'], '0.1 - 10*'],
  ['100% of the money sets the size', Buy, ['share 1'], '5.5 - 1000*'],
])('calculates the amounts of a market order: %s', (_, side, steps, expected) => {
  expect(amounts(editForm(Market, side, steps))).toBe(expected);
});

test.each<[string, OrderType, OrderSide, string[], string]>([
  ['removes unnecessary zeros', Limit, Sell, ['size 007', 'limitPrice 010.'], '7 10 70'],
  ['matches the total to the rounded size', Limit, Buy, ['limitPrice 300', 'total 10'], '0.033 300 9.9*'],
  ['lowers the total after a price drop', Market, Buy, ['size 2'], '2 - 100'],
  ['raises the size after a price drop', Market, Buy, ['total 200'], '4 - 200*'],
])('updates the amounts of an order to the latest prices: %s', (_, type, side, steps, expected) => {
  const later = { ...market, levels: [level(Sell, 50, 10)] };
  expect(amounts(repriceDraft(editForm(type, side, steps), later))).toBe(expected);
});

test('deselects the percentage when the user changes the size, and keeps the time in force when the form is cleared', () => {
  const sale = editForm(Limit, Sell, ['share 0.5', 'limitPrice 100']);
  expect(sale.share).toBe(0.5);
  expect(editDraft(sale, { field: 'size', step: 1 }, market).share).toBeUndefined();

  const chosen = editDraft(sale, { timeInForce: TimeInForce.FOK }, market);
  expect(clearDraft(chosen, Buy)).toEqual({ ...emptyDraft(Limit, Buy), timeInForce: TimeInForce.FOK });
  const trailing = { ...emptyDraft(TrailingStopLimit, Buy), peg: PegPriceType.Bid };
  expect(clearDraft(trailing, Buy)).toEqual(emptyDraft(TrailingStopLimit, Buy));
});

const NO_FUNDS = 'simple_trading:insufficient_funds';
const EXCEEDS_BOOK = 'simple_trading:exceeds_limit';
const OFF_STEP = 'Size in steps of 0.0005';

test.each<
  [string, OrderType, OrderSide, string[], total: string, problem: string | undefined, canSend: boolean]
>([
  ['an empty form', Limit, Buy, [], '0', undefined, false],
  ['a buy for all of the money', Limit, Buy, ['size 10', 'limitPrice 100'], '1000', undefined, true],
  ['slightly too expensive', Limit, Buy, ['size 1.0005', 'limitPrice 999.51'], '1000', NO_FUNDS, false],
  ['a sell of more than the balance', Limit, Sell, ['size 0.2', 'limitPrice 100'], '20', NO_FUNDS, false],
  ['a size below the minimum', Limit, Buy, ['size 0.0005', 'limitPrice 100'], '0.05', undefined, false],
  ['a size beyond the order book', Market, Buy, ['size 12'], '0', EXCEEDS_BOOK, false],
  ['a total between two size steps', Market, Buy, ['total 30.03'], '30', undefined, true],
  ['a total beyond the order book', Market, Buy, ['total 2101'], '0', NO_FUNDS, false],
  ['a stop order', Stop, Sell, ['size 0.1', 'stopPrice 90'], '9', undefined, true],
  ['a triggered stop order', Stop, Buy, ['size 2', 'stopPrice 90'], '300', undefined, true],
  ['a triggered stop beyond the balance', Stop, Buy, ['size 10.5', 'stopPrice 90'], '2000', NO_FUNDS, false],
  ['a triggered stop order to sell', Stop, Sell, ['size 0.1', 'stopPrice 150'], '9.9', undefined, true],
  ['a stop order without a stop price', Stop, Sell, ['size 0.1'], '0', undefined, false],
  [
    'a stop-limit order that costs more than the balance at its limit price',
    StopLimit,
    Buy,
    ['size 10', 'stopPrice 90', 'limitPrice 101'],
    '1010',
    NO_FUNDS,
    false,
  ],
  ['a trailing stop buy', TrailingStopMarket, Buy, ['size 2', 'trailingAmount 5'], '210', undefined, true],
  [
    'a trailing stop sell',
    TrailingStopMarket,
    Sell,
    ['size 0.1', 'trailingAmount 5'],
    '10.5',
    undefined,
    true,
  ],
  ['a trailing stop without an amount', TrailingStopMarket, Buy, ['size 2'], '200', undefined, false],
  [
    'a trailing stop-limit order with an offset',
    TrailingStopLimit,
    Buy,
    ['size 2', 'trailingAmount 5', 'limitOffset 4'],
    '218',
    undefined,
    true,
  ],
  [
    'a trailing stop-limit order whose offset exceeds the price',
    TrailingStopLimit,
    Sell,
    ['size 0.1', 'trailingAmount 5', 'limitOffset 105'],
    '0',
    undefined,
    false,
  ],
  ['a fill-or-kill order', FillOrKill, Buy, ['size 2', 'limitPrice 99'], '198', undefined, true],
  ['a total below one cent', FillOrKill, Buy, ['size 0.001', 'limitPrice 9'], '0', undefined, false],
  [
    'a reserve order without a display quantity',
    ReserveOrder,
    Buy,
    ['size 2', 'limitPrice 99'],
    '198',
    undefined,
    true,
  ],
  [
    'a reserve order that shows all',
    ReserveOrder,
    Buy,
    ['size 2', 'limitPrice 99', 'displayQuantity 2'],
    '198',
    undefined,
    true,
  ],
  [
    'a reserve order that shows more than its size',
    ReserveOrder,
    Buy,
    ['size 2', 'limitPrice 99', 'displayQuantity 3'],
    '198',
    'advanced_trading:order_form.display_problem',
    false,
  ],
  ['a size between two steps', Market, Buy, ['size 2.0003'], '300.06', OFF_STEP, false],
  [
    'a display quantity between two steps',
    ReserveOrder,
    Buy,
    ['size 2', 'limitPrice 99', 'displayQuantity 0.5003'],
    '198',
    OFF_STEP,
    false,
  ],
  [
    'a trailing stop sell whose stop price would be 0',
    TrailingStopMarket,
    Sell,
    ['size 0.1', 'trailingAmount 100'],
    '0',
    'advanced_trading:order_form.trailing_problem',
    false,
  ],
])(
  'calculates the total and checks whether the order can be sent: %s',
  (_, type, side, steps, total, problem, canSend) => {
    const view = viewOrder(editForm(type, side, steps), market);
    expect([view.total.toFixed(), view.problem, view.canSend]).toEqual([total, problem, canSend]);
  },
);

test("rounds a calculated limit price down to a multiple of the market's price step", () => {
  const coarse = { ...market, instrument: { ...market.instrument, priceIncrement: 0.25 } };
  const draft = editForm(Limit, Buy, ['size 3', 'total 10'], coarse);
  expect(draft.limitPrice).toBe('3.25');
  expect(viewOrder(draft, coarse)).toMatchObject({ problem: undefined, canSend: true });
});

test("shows an error if the user enters a price that isn't a multiple of the market's price step", () => {
  const coarse = { ...market, instrument: { ...market.instrument, priceIncrement: 0.25 } };
  const typed = editForm(Limit, Buy, ['size 3', 'limitPrice 3.3'], coarse);
  expect(viewOrder(typed, coarse)).toMatchObject({ problem: 'Price in steps of 0.25', canSend: false });
});

test.each<[string[], OrderType, string]>([
  [['size 0.0015', 'limitPrice 125210'], Limit, '187.81'],
  [['limitPrice 125210', 'total 187.99'], Limit, '187.99'],
  [['size 0.0015'], Market, '0.15'],
])(
  'calculates the total to the cent after the input %j, even if prices can only change in steps of 5 dollars',
  (steps, type, total) => {
    const coarse = { ...market, instrument: { ...market.instrument, priceIncrement: 5 } };
    const draft = editForm(type, Buy, steps, coarse);
    expect(draft.total).toBe(total);
    expect(viewOrder(draft, coarse).total.toFixed()).toBe(total);
  },
);

test('blocks sending an order until balances have loaded, but shows no error', () => {
  const unknown = { ...market, balances: undefined };
  const draft = editForm(Limit, Buy, ['size 100', 'limitPrice 100']);
  expect(viewOrder(draft, unknown)).toMatchObject({ problem: undefined, canSend: false });
});
