import type { InstrumentConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { OrderSide, OrderType, PegPriceType, TimeInForce } from '@/services/trading/order_vocabulary';
import { BigNumber } from '@/utils/decimal';
import { viewDraft } from './draft_view';
import { type DraftEdit, editDraft, settleDraft } from './edit_draft';
import { clearDraft, emptyDraft, type OrderMarket } from './order_draft';

const { Buy, Sell } = OrderSide;
const { Market, Limit, Stop, StopLimit, TrailingStopMarket, TrailingStopLimit, FillOrKill, ReserveOrder } =
  OrderType;

const level = (Side: OrderSide, Price: number, Quantity: number) => ({ Side, Price, Quantity }) as Level2Row;

const market: OrderMarket = {
  instrument: { quantityIncrement: 0.0005, priceIncrement: 0.01, minimumQuantity: 0.001 } as InstrumentConfig,
  levels: [level(Sell, 200, 10), level(Sell, 100, 1), level(Buy, 99, 1), level(Buy, 98, 5)],
  lastPrice: 100,
  available: { base: new BigNumber('0.1234567'), quote: new BigNumber(1000) },
};

/** "size 2" is typed at once, "size key by key 25" as fingers do; "+size" and "-size" are the buttons beside it. */
function play(type: OrderType, side: OrderSide, steps: string[], where = market) {
  let draft = emptyDraft(type, side);
  const edit = (change: DraftEdit) => {
    draft = editDraft(draft, change, where);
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

/** Size, limit price and total; an asterisk says that the total leads. */
const amounts = ({ size, limitPrice, total, isTotalLeading }: ReturnType<typeof play>) =>
  [size, limitPrice, total].map((text) => text || '-').join(' ') + (isTotalLeading ? '*' : '');

test.each<[string, OrderSide, string[], string]>([
  ['two amounts make the third', Buy, ['size 2', 'limitPrice 100'], '2 100 200'],
  ['a total over both moves the price', Buy, ['size 2', 'limitPrice 100', 'total 150'], '2 75 150'],
  ['a total that completes the order leads', Buy, ['limitPrice 100', 'total 300'], '3 100 300*'],
  ['then the size moves the price', Buy, ['limitPrice 100', 'total 300', 'size 4'], '4 75 300*'],
  ['and the price the size', Buy, ['limitPrice 100', 'total 300', 'limitPrice 50'], '6 50 300*'],
  ['and a new total the size', Buy, ['limitPrice 100', 'total 300', 'size 4', 'total 150'], '2 75 150*'],
  ['what follows a total stays the same while it is typed', Buy, ['size 2', 'total keys 150'], '2 75 150*'],
  ['also after it was emptied', Buy, ['limitPrice 10', 'total 30', 'total ', 'total keys 50'], '5 10 50*'],
  ['an emptied total leaves nothing to order', Buy, ['limitPrice 100', 'total 300', 'total '], '0 100 -'],
  ['or no price', Buy, ['size 2', 'limitPrice 100', 'total '], '2 0 -'],
  ['nothing is divided by nothing', Buy, ['limitPrice 100', 'total 300', 'size 0'], '0 - 300*'],
  ['on either side', Buy, ['limitPrice 100', 'total 300', 'limitPrice 0'], '- 0 300*'],
  ['an emptied price leaves the total', Buy, ['size 2', 'limitPrice 100', 'limitPrice '], '2 - 200'],
  ['sizes are cut to whole steps', Buy, ['limitPrice 3', 'total 10'], '3.333 3 10*'],
  ['products are exact', Buy, ['size 100', 'limitPrice 1.15'], '100 1.15 115'],
  ['a part of the money waits for a price', Buy, ['share 0.25', 'limitPrice 50'], '5 50 250*'],
  ['a part of the money keeps the price', Buy, ['size 2', 'limitPrice 100', 'share 0.5'], '5 100 500*'],
  ['and leads until a size is typed', Buy, ['limitPrice 100', 'share 0.25', 'size keys 1.5'], '1.5 100 150'],
  ['or stepped', Buy, ['limitPrice 100', 'share 0.25', '+size'], '2.501 100 250.1'],
  ['also before there is a price', Buy, ['share 0.25', 'size 2', 'limitPrice 100'], '2 100 200'],
  ['while a price only moves its size', Buy, ['limitPrice 100', 'share 0.5', 'limitPrice 50'], '10 50 500*'],
  ['a part of the asset does, too', Sell, ['limitPrice 100', 'total 300', 'share 1'], '0.123 100 12.3'],
  ['a price of the book comes without commas', Buy, ['size 2', 'offered 45,123.5'], '2 45123.5 90247'],
  ['an empty row of the book offers nothing', Buy, ['limitPrice 5', 'offered 0', 'offered '], '- 5 -'],
  ['the buttons take the smallest size', Buy, ['+size', '+size', '-size'], '0.001 - -'],
  ['down to none', Buy, ['size 0.0005', '-size'], '- - -'],
  ['an amount that lost its zero', Buy, ['size .5', 'limitPrice 100'], '.5 100 50'],
])('a limit order: %s', (_, side, steps, expected) => {
  expect(amounts(play(Limit, side, steps))).toBe(expected);
});

test.each<[string, OrderSide, string[], string]>([
  ['a size is priced by what it takes', Buy, ['size 2'], '2 - 300'],
  ['an amount of money buys what it pays for', Buy, ['total 1000'], '5.5 - 1000*'],
  ['whatever stood there before', Buy, ['size 11', 'total 100'], '1 - 100*'],
  ['a sale takes the bids', Sell, ['size 3'], '3 - 295'],
  ['what the book does not hold has no price', Sell, ['size 7'], '7 - -'],
  ['the value goes by tens', Buy, ['+total', '+total', '-total'], '0.1 - 10*'],
  ['all of the money', Buy, ['share 1'], '5.5 - 1000*'],
])('a market order: %s', (_, side, steps, expected) => {
  expect(amounts(play(Market, side, steps))).toBe(expected);
});

test.each<[string, OrderType, OrderSide, string[], string]>([
  ['what its fields hold of typing', Limit, Sell, ['size 007', 'limitPrice 010.'], '7 10 70'],
  ['what a typed total leaves', Limit, Buy, ['limitPrice 300', 'total 10'], '0.033 300 9.9*'],
  ['a size that became cheaper', Market, Buy, ['size 2'], '2 - 100'],
  ['money that buys more now', Market, Buy, ['total 200'], '4 - 200*'],
])('what is confirmed is what goes out: %s', (_, type, side, steps, expected) => {
  const later = { ...market, levels: [level(Sell, 50, 10)] };
  expect(amounts(settleDraft(play(type, side, steps), later))).toBe(expected);
});

test('a share is marked until its amount is written over, and lists keep their choice', () => {
  const sale = play(Limit, Sell, ['share 0.5', 'limitPrice 100']);
  expect(sale.share).toBe(0.5);
  expect(editDraft(sale, { field: 'size', step: 1 }, market).share).toBeUndefined();

  const chosen = editDraft(sale, { timeInForce: TimeInForce.FOK }, market);
  expect(clearDraft(chosen, Buy)).toEqual({ ...emptyDraft(Limit, Buy), timeInForce: TimeInForce.FOK });
  const trailing = { ...emptyDraft(TrailingStopLimit, Buy), peg: PegPriceType.Bid };
  expect(clearDraft(trailing, Buy)).toEqual(emptyDraft(TrailingStopLimit, Buy));
});

const POOR = 'simple_trading:insufficient_funds';
const BEYOND = 'simple_trading:exceeds_limit';
const BETWEEN = 'Size in steps of 0.0005';

test.each<
  [string, OrderType, OrderSide, string[], total: string, problem: string | undefined, canSend: boolean]
>([
  ['nothing typed', Limit, Buy, [], '0', undefined, false],
  ['all of the money', Limit, Buy, ['size 10', 'limitPrice 100'], '1000', undefined, true],
  ['a fraction of a cent more', Limit, Buy, ['size 1.0005', 'limitPrice 999.51'], '1000', POOR, false],
  ['more than is owned', Limit, Sell, ['size 0.2', 'limitPrice 100'], '20', POOR, false],
  ['too little', Limit, Buy, ['size 0.0005', 'limitPrice 100'], '0.05', undefined, false],
  ['more than the book holds', Market, Buy, ['size 12'], '0', BEYOND, false],
  ['money between two steps of the size', Market, Buy, ['total 30.03'], '30', undefined, true],
  ['more money than the book takes', Market, Buy, ['total 2101'], '0', POOR, false],
  ['a stop', Stop, Sell, ['size 0.1', 'stopPrice 90'], '9', undefined, true],
  ['a stop that the market has passed', Stop, Buy, ['size 2', 'stopPrice 90'], '200', undefined, true],
  ['one that is too dear by that', Stop, Buy, ['size 10.5', 'stopPrice 90'], '1050', POOR, false],
  ['a sale that brings less by that', Stop, Sell, ['size 0.1', 'stopPrice 150'], '9.9', undefined, true],
  ['a stop without its price', Stop, Sell, ['size 0.1'], '0', undefined, false],
  [
    'what a stop-limit buy holds',
    StopLimit,
    Buy,
    ['size 10', 'stopPrice 90', 'limitPrice 101'],
    '1010',
    POOR,
    false,
  ],
  ['a trailing buy', TrailingStopMarket, Buy, ['size 2', 'trailingAmount 5'], '210', undefined, true],
  [
    'a trailing sale counts the same',
    TrailingStopMarket,
    Sell,
    ['size 0.1', 'trailingAmount 5'],
    '10.5',
    undefined,
    true,
  ],
  ['one that does not trail', TrailingStopMarket, Buy, ['size 2'], '200', undefined, false],
  [
    'a trailing order with an offset',
    TrailingStopLimit,
    Buy,
    ['size 2', 'trailingAmount 5', 'limitOffset 4'],
    '218',
    undefined,
    true,
  ],
  [
    'a sale whose offset goes beyond the price',
    TrailingStopLimit,
    Sell,
    ['size 0.1', 'trailingAmount 5', 'limitOffset 105'],
    '0',
    undefined,
    false,
  ],
  ['fill or kill', FillOrKill, Buy, ['size 2', 'limitPrice 99'], '198', undefined, true],
  ['less than a cent', FillOrKill, Buy, ['size 0.001', 'limitPrice 9'], '0', undefined, false],
  ['a reserve order that shows all', ReserveOrder, Buy, ['size 2', 'limitPrice 99'], '198', undefined, true],
  [
    'one that shows a part',
    ReserveOrder,
    Buy,
    ['size 2', 'limitPrice 99', 'displayQuantity 2'],
    '198',
    undefined,
    true,
  ],
  [
    'one that shows too much',
    ReserveOrder,
    Buy,
    ['size 2', 'limitPrice 99', 'displayQuantity 3'],
    '198',
    'advanced_trading:order_form.display_problem',
    false,
  ],
  ['a size between two steps', Market, Buy, ['size 2.0003'], '300.06', BETWEEN, false],
  [
    'one whose shown part is',
    ReserveOrder,
    Buy,
    ['size 2', 'limitPrice 99', 'displayQuantity 0.5003'],
    '198',
    BETWEEN,
    false,
  ],
  [
    'a sale that trails to nothing',
    TrailingStopMarket,
    Sell,
    ['size 0.1', 'trailingAmount 100'],
    '0',
    'advanced_trading:order_form.trailing_problem',
    false,
  ],
])('%s', (_, type, side, steps, total, problem, canSend) => {
  const view = viewDraft(play(type, side, steps), market);
  expect({ ...view, total: view.total.toFixed() }).toEqual({ total, problem, canSend });
});

test("prices between a market's steps are never worked out, and explained when they are typed", () => {
  const coarse = { ...market, instrument: { ...market.instrument, priceIncrement: 0.25 } };
  const draft = play(Limit, Buy, ['size 3', 'total 10'], coarse);
  expect(draft.limitPrice).toBe('3.25');
  expect(viewDraft(draft, coarse)).toMatchObject({ problem: undefined, canSend: true });
  const typed = play(Limit, Buy, ['size 3', 'limitPrice 3.3'], coarse);
  expect(viewDraft(typed, coarse)).toMatchObject({ problem: 'Price in steps of 0.25', canSend: false });
});

test.each<[OrderType, string[], string]>([
  [Limit, ['size 0.0015', 'limitPrice 125210'], '187.81'],
  [Limit, ['limitPrice 125210', 'total 187.99'], '187.99'],
  [Market, ['size 0.0015'], '0.15'],
])('money has its cents also where prices lie five dollars apart (%s, %j)', (type, steps, total) => {
  const coarse = { ...market, instrument: { ...market.instrument, priceIncrement: 5 } };
  const draft = play(type, Buy, steps, coarse);
  expect(draft.total).toBe(total);
  expect(viewDraft(draft, coarse).total.toFixed()).toBe(total);
});

test('before balances are known nothing can be sent, and nobody is called poor', () => {
  const unknown = { ...market, available: undefined };
  const draft = play(Limit, Buy, ['size 100', 'limitPrice 100']);
  expect(viewDraft(draft, unknown)).toMatchObject({ problem: undefined, canSend: false });
});
