import type { InstrumentConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { isFeeOf } from '@/services/trading/order_fee';
import { OrderSide, OrderType, PegPriceType } from '@/services/trading/order_vocabulary';
import { BigNumber } from '@/utils/decimal';
import { checkIsButtonDisabled, getReceived, getTextButton, quoteOrder } from './order_check';
import type { AdvancedOrderState } from './order_fields';
import { type AdvancedEdit, type AdvancedMarket, editOrder, renewOrder, resetFields } from './order_state';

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

const market: AdvancedMarket = {
  instrument: {
    instrumentId: 7,
    product1Id: 1,
    product2Id: 5,
    quantityIncrement: 0.0001,
    priceIncrement: 0.01,
    minimumQuantity: 0.01,
  } as InstrumentConfig,
  levels: [level(Sell, 200, 10), level(Sell, 100, 1), level(Buy, 99, 1), level(Buy, 90, 5)],
  lastTradePrice: 101,
  balances: { base: new BigNumber(2), quote: new BigNumber(1000) },
};

const play = (type: OrderType, side: OrderSide, edits: AdvancedEdit[], where = market) =>
  edits.reduce<AdvancedOrderState>((state, edit) => editOrder(state, edit, where), resetFields(type, side));

const size = (orderSize: string) => ({ orderSize });
const second = (secondField: string) => ({ secondField });
const third = (thirdField: string) => ({ thirdField });

test.each<[string, OrderType, OrderSide, AdvancedEdit[], string, string, string]>([
  ['money takes what it pays for', Market, Buy, [second('1000')], '5.5', '1000', '1000'],
  ['a size is priced by the book', Market, Buy, [size('2')], '2', '300', '300'],
  ['half of the asset', Market, Sell, [{ percent: 0.5 }], '1', '99', '99'],
  ['half of the money', Market, Buy, [{ percent: 0.5 }], '3', '500', '500'],
  ['more than the book holds', Market, Buy, [size('12')], '12', '', ''],
  ['more money than the book takes', Market, Buy, [size('1'), second('2101')], '', '2101', '2101'],
  ['half of the money at a price', Limit, Buy, [second('200'), { percent: 0.5 }], '2.5', '200', '500'],
  ['before the price', Limit, Buy, [{ percent: 0.5 }], '', '', '500'],
  ['which then takes its size', Limit, Buy, [{ percent: 0.5 }, second('250')], '2', '250', '500'],
  ['until a size is typed', Limit, Buy, [second('200'), { percent: 0.5 }, size('1')], '1', '200', '200'],
  [
    'or stepped over',
    Limit,
    Buy,
    [second('120'), { percent: 0.25 }, size('1'), size('2'), second('110')],
    '2',
    '110',
    '220',
  ],
  ['a stop that the market has passed', Stop, Buy, [second('50'), { percent: 0.5 }], '5', '50', '500'],
  ['or that a sale is above', Stop, Sell, [second('150'), size('2')], '2', '150', '198'],
  ['a part of the asset keeps the price', Stop, Sell, [second('90'), { percent: 0.25 }], '0.5', '90', '45'],
  ['a point typed last', Limit, Buy, [size('1'), second('12.')], '1', '12.', '12'],
  [
    'totals are exact and in cents',
    FillOrKill,
    Buy,
    [size('0.5'), second('101.99')],
    '0.5',
    '101.99',
    '50.99',
  ],
  ['a reserve order', ReserveOrder, Buy, [size('2'), second('50'), third('0.5')], '2', '50', '100'],
  ['what a stop-limit buy holds', StopLimit, Buy, [size('2'), second('95'), third('90')], '2', '95', '190'],
  [
    'a trailing stop',
    TrailingStopMarket,
    Buy,
    [size('2'), second('5'), { chosenPeg: PegPriceType.Ask }],
    '2',
    '5',
    '210',
  ],
  ['by the last trade', TrailingStopMarket, Buy, [size('2'), second('5')], '2', '5', '212'],
  ['with an offset', TrailingStopLimit, Buy, [size('2'), second('5'), third('6')], '2', '5', '224'],
  ['a sale with one', TrailingStopLimit, Sell, [size('2'), second('5'), third('6')], '2', '5', '200'],
  ['another type begins anew', Limit, Buy, [size('2'), second('5'), { chosenOrderType: Stop }], '', '', ''],
  [
    'the one that is lit changes nothing',
    Limit,
    Buy,
    [size('2'), second('5'), { chosenOrderType: Limit }, { tradeSide: Buy }],
    '2',
    '5',
    '10',
  ],
])('%s', (_, type, side, edits, orderSize, secondField, orderTotal) => {
  expect(play(type, side, edits)).toMatchObject({ orderSize, secondField, orderTotal });
});

test.each<[string, OrderType, AdvancedEdit[], object]>([
  ['a size that became cheaper', Market, [size('2')], { orderSize: '2', orderTotal: '100' }],
  ['money that buys more now', Market, [second('200')], { orderSize: '4', orderTotal: '200' }],
])('what is confirmed is what goes out: %s', (_, type, edits, expected) => {
  const later = { ...market, levels: [level(Sell, 50, 10)] };
  expect(renewOrder(play(type, Buy, edits), later)).toMatchObject(expected);
});

test('before a trade is known, trailing orders go by the best ask', () => {
  const state = play(TrailingStopMarket, Sell, [size('2'), second('5')], {
    ...market,
    lastTradePrice: undefined,
  });
  expect(state.orderTotal).toBe('210');
});

const PLACE = 'advanced_trading:exchange_modal.buy_order';
const SELL = 'advanced_trading:exchange_modal.sell_order';
const BEYOND = 'simple_trading:exceeds_limit';
const POOR = 'simple_trading:insufficient_funds';
const TRAILS = 'advanced_trading:order_form.trailing_problem';

test.each<[string, OrderType, OrderSide, AdvancedEdit[], text: string, isDisabled: boolean]>([
  ['nothing typed', Market, Buy, [], PLACE, true],
  ['all of the money', Market, Buy, [{ percent: 1 }], PLACE, false],
  ['a limit order beyond the visible book', Limit, Buy, [size('12'), second('1')], BEYOND, true],
  ['more than there is to spend', Limit, Buy, [size('10'), second('100.01')], POOR, true],
  ['more than is owned', Limit, Sell, [size('2.1'), second('100')], POOR, true],
  ['too little', Limit, Buy, [size('0.009'), second('100')], PLACE, true],
  ['no price', Limit, Buy, [size('1')], PLACE, true],
  ['a stop-limit order without its stop', StopLimit, Buy, [size('1'), second('95')], PLACE, true],
  ['a whole one', StopLimit, Buy, [size('1'), second('95'), third('90')], PLACE, false],
  ['a trailing one that trails by 0', TrailingStopMarket, Buy, [size('1'), second('0')], PLACE, true],
  ['one without an offset', TrailingStopLimit, Buy, [size('1'), second('5')], PLACE, false],
  [
    'a reserve order that does not say what it shows',
    ReserveOrder,
    Buy,
    [size('1'), second('95')],
    PLACE,
    true,
  ],
  ['one that shows all', ReserveOrder, Buy, [size('1'), second('95'), third('1')], PLACE, false],
  ['one that shows a part', ReserveOrder, Buy, [size('1'), second('95'), third('0.5')], PLACE, false],
  [
    'one that shows too much',
    ReserveOrder,
    Buy,
    [size('1'), second('95'), third('1.5')],
    'advanced_trading:order_form.display_problem',
    true,
  ],
  ['a size between two steps', Market, Buy, [size('1.00005')], 'Size in steps of 0.0001', true],
  ['a sale that trails to nothing', TrailingStopMarket, Sell, [size('1'), second('101')], TRAILS, true],
  ['one that trails to a cent', TrailingStopMarket, Sell, [size('1'), second('100.99')], SELL, false],
])('the button for %s', (_, type, side, edits, text, isDisabled) => {
  const state = play(type, side, edits);
  expect([getTextButton(state, market), checkIsButtonDisabled(state, market)]).toEqual([text, isDisabled]);
});

test.each<[string, OrderType, OrderSide, AdvancedEdit[], asked: unknown[], received: string]>([
  ['market', Market, Sell, [size('2')], [1, '2', 94.5], '188.6'],
  ['limit', Limit, Sell, [size('2'), second('100')], [2, '2', '100'], '199.6'],
  ['trailing stop', TrailingStopMarket, Buy, [size('2'), second('5')], [5, '2', 101], '1.6'],
  ['fill or kill', FillOrKill, Buy, [size('2'), second('95')], [8, '2', '95'], '1.6'],
  ['immediate or cancel', IOC, Sell, [size('20'), second('95')], [10, '20', Infinity], '1899.6'],
  ['stop', Stop, Sell, [size('2'), second('90')], [3, '2', '90'], '179.6'],
  ['passed stop', Stop, Sell, [size('2'), second('150')], [3, '2', 99], '197.6'],
  ['tiny', Limit, Sell, [size('0.01'), second('1')], [2, '0.01', '1'], '--.--'],
])('the fee of a %s order', (_, type, side, edits, [OrderType, Amount, Price], received) => {
  const state = play(type, side, edits);
  expect(quoteOrder(state, market, 9)?.request).toStrictEqual({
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
  expect(getReceived(state, market, '0.4')).toBe(received);
});

test.each<[string, OrderType, AdvancedEdit, isStill: boolean]>([
  ['another size', Market, size('1'), false],
  ['another price', Limit, second('99'), false],
  ['a stop that the market has not passed', Stop, second('90'), false],
  ['another market', Market, { chosenPeg: PegPriceType.Ask }, true],
])('a fee holds for the order that it was asked for: %s', (_, type, edit, isStill) => {
  const edits = type === Market ? [size('2')] : [size('2'), second('100')];
  const answered = quoteOrder(play(type, Sell, edits), market, 9);
  const moved = { ...market, levels: [level(Buy, 98, 10)] };
  const asked = quoteOrder(play(type, Sell, [...edits, edit], moved), moved, 9);
  expect(asked && isFeeOf(asked.request, answered?.request)).toBe(isStill);
});
