/** @jest-environment node */
import { createControl } from 'local_exchange/control/control';
import { getTrades } from 'local_exchange/funds/trades';
import { orders } from 'local_exchange/gateway/orders';
import { Payload } from 'local_exchange/gateway/payload';
import type { GatewayHandler, Session } from 'local_exchange/types';
import { createWorld } from 'local_exchange/world';
import type { InstrumentConfig } from '@/config/web_config';
import type { RequestOf } from '@/services/engine_calls';
import { type Level2Values, transformLvl2 } from '@/services/trading/book';
import { amountsOf } from '@/services/trading/order_amounts';
import {
  type DraftField,
  emptyDraft,
  enterAmount,
  enterShare,
  type OrderDraft,
  repriceDraft,
} from '@/services/trading/order_draft';
import { ORDERS } from '@/services/trading/order_options';
import { createOrderRequest } from '@/services/trading/order_request';
import { ADVANCED_ORDER_RULES, SET_ORDER_RULES } from '@/services/trading/order_rules';
import { viewOrder } from '@/services/trading/order_view';
import { isTrailing, OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { BigNumber } from '@/utils/decimal';
import { getSecondField, quoteOrder } from './advanced_order/order_check';
import { type DraftEdit, editDraft } from './order_form/edit_draft';
import { quoteDraft } from './order_form/fee_quote';
import { formKind } from './order_form/form_kinds';
import { estimate } from './simple_trading/quick_order';
import { getTradeMarket, viewTrade } from './simple_trading/trade_state';

/**
 * One exchange serves all tests in this file, so whatever an order changes has to be undone by
 * resetExchange before the next one.
 */
const world = createWorld('', { frozen: true });
const { publish } = createControl(world);
/**
 * The config must contain BTCCAD. The cast only satisfies the type checker: without the
 * instrument, the destructuring below throws while the file loads.
 */
const instrument = world.config.instruments.find(({ symbol }) => symbol === 'BTCCAD') as InstrumentConfig;
const { instrumentId, product1Id, product2Id } = instrument;
/**
 * At this price the 3 BTC in FUNDS are worth 385,350 CAD, and 300,000 CAD buy about 2.33 BTC, so
 * the random sizes of up to 1 BTC usually fit the balance.
 */
const START = 128_450;
const FUNDS = { [product1Id]: 3, [product2Id]: 300_000 };
const place = { accountId: 900, instrument };

/** Cancels all orders and resets balances and prices, so that each order starts from the same state. */
function resetExchange() {
  // Orders left waiting by the previous round could otherwise fill when the price is published
  // below.
  for (const order of world.engine.openOrders(place.accountId)) world.engine.cancel(order);
  for (const [id, funds] of Object.entries(FUNDS)) {
    // Credits the difference, which is negative if the last order left too much. An account with
    // 3.4 BTC gets -0.4 and is back at 3.
    const { amount } = world.accounts.position(place.accountId, Number(id));
    world.accounts.credit(place.accountId, Number(id), new BigNumber(funds).minus(amount));
  }
  publish('BTC/CAD', START);
}

/** Returns the market data in the format that the order forms use. */
function getMarket() {
  // These are the balances right after resetExchange, not the ones in the engine, so call this
  // before an order is sent.
  const balances = {
    base: new BigNumber(FUNDS[product1Id] ?? 0),
    quote: new BigNumber(FUNDS[product2Id] ?? 0),
  };
  const levels = transformLvl2(world.feed.getBookRows(instrumentId, 400) as Level2Values[]);
  // lastPrice stays at START even if another price has been published. The last test, which moves
  // the price, therefore takes only the levels from here.
  return { instrument, levels, lastPrice: START, balances };
}

/**
 * The result type merges two answers: OrderFee is read after GetOrderFee, status and OrderId after
 * SendOrder.
 */
function callEngine(method: 'GetOrderFee' | 'SendOrder', request: object) {
  // The round trip through JSON gives the handler what a real request would carry: undefined
  // fields disappear and BigNumber values become strings.
  const payload = new Payload(JSON.parse(JSON.stringify(request)));
  return (orders[method] as GatewayHandler)(payload, {} as Session, world) as {
    status: string;
    OrderId: number;
    OrderFee: number;
  };
}

/**
 * With three items, a random 0.7 gives floor(2.1) = 2, the last item. An item passed twice is
 * twice as likely.
 */
const pick = <Item>(...items: Item[]) => items[Math.floor(world.random() * items.length)] as Item;
const randomAmount = (most: number, decimals: number) => (world.random() * most).toFixed(decimals);
/**
 * Lies within 3% of START, from 124,596.50 to 132,303.50, so limit and stop prices fall on both
 * sides of the market.
 */
const randomPrice = () => (START * (0.97 + world.random() * 0.06)).toFixed(2);

/**
 * A valid order from one of the order forms, with the total that the form shows and the request for the order's fee.
 */
type FormOrder = { order: RequestOf<'SendOrder'>; total: BigNumber.Value; fee?: RequestOf<'GetOrderFee'> };
/**
 * Returns undefined if the random edits end in a draft that can't be sent. The test then skips the
 * round.
 */
type Form = (type: OrderType, side: OrderSide) => FormOrder | undefined;

/**
 * Plays a user of the order form: six random edits on one draft, so that later entries must
 * correctly update amounts that earlier ones have set.
 */
const orderForm: Form = (type, side) => {
  const market = { ...getMarket(), rules: SET_ORDER_RULES };
  const { fields, shares } = formKind(type);
  const edit = (): DraftEdit => {
    if (shares?.includes(side) && world.random() < 0.2) return { share: pick(0.25, 0.5, 1) };
    // Enter a total only in market orders. In a limit order, a random total could lead to an unrealistic limit price.
    const field = pick(
      'size' as const,
      ...fields.filter((one) => one !== 'total' || type === OrderType.Market),
    );
    if (field === 'size' && world.random() < 0.2) return { field, step: pick(1, -1) };
    if (field.endsWith('Price')) return { field, text: randomPrice() };
    // At START, 100,000 CAD is about 0.78 BTC, which both balances cover.
    if (field === 'total') return { field, text: randomAmount(100_000, 2) };
    return {
      field,
      text: field === 'trailingAmount' || field === 'limitOffset' ? randomAmount(900, 2) : randomAmount(1, 6),
    };
  };
  let draft = emptyDraft(type, side);
  for (let edits = 0; edits < 6; edits++) draft = editDraft(draft, edit(), market);
  // The view, the fee request and the order all come from this repriced draft. Repricing later
  // would compare the total of one draft with the execution of another.
  draft = repriceDraft(draft, market);
  const view = viewOrder(draft, market);
  const { canSend, total } = view;
  const fee = quoteDraft(view, market, place.accountId)?.request;
  return canSend ? { order: createOrderRequest(draft, place), total, fee } : undefined;
};

/**
 * Does the same as orderForm with the functions and rules of the order page, where shares and
 * amounts are entered through separate calls.
 */
const orderPage: Form = (type, side) => {
  const market = { ...getMarket(), rules: ADVANCED_ORDER_RULES };
  const edit = (draft: OrderDraft) => {
    // Compares enum values, so the order of the members in OrderType decides which types can get a
    // share.
    if (type <= OrderType.Stop && world.random() < 0.2) return enterShare(draft, pick(0.25, 0.5, 1), market);
    const field = pick<DraftField>('size', getSecondField(type), ...amountsOf(type));
    const texts: { [field in DraftField]?: string } = {
      size: randomAmount(1, 6),
      displayQuantity: randomAmount(1, 6),
      total: randomAmount(100_000, 2),
    };
    // A field without an entry in texts gets a price near the market, or in trailing types an
    // amount of up to 900.
    return enterAmount(
      draft,
      field,
      texts[field] ?? (isTrailing(type) ? randomAmount(900, 2) : randomPrice()),
      market,
    );
  };
  let draft = emptyDraft(type, side);
  for (let edits = 0; edits < 6; edits++) draft = edit(draft);
  draft = repriceDraft(draft, market);
  const { canSend, total } = viewOrder(draft, market);
  const fee = quoteOrder(draft, market, place.accountId)?.request;
  return canSend ? { order: createOrderRequest(draft, place), total, fee } : undefined;
};

/**
 * Tolerated difference between the shown and the actual cost of a stop order, as a fraction of the cost. The actual
 * cost depends on the order book at the time when the stop triggers.
 */
const STOP_TOLERANCE = 0.03;
/**
 * Other types get no tolerance for depth in the test below.
 */
const STOPS = [OrderType.Stop, OrderType.TrailingStopMarket, OrderType.TrailingStopLimit];
/**
 * Tolerated difference between the total that an order form shows and the actual value of the order, in dollars. Equals
 * the value of the smallest step by which the order size can change.
 */
const STEP_WORTH = START * instrument.quantityIncrement;

/** Sends an order. If the order then waits for its stop price, moves the market to this price. */
function executeOrder({ order, fee: feeRequest }: FormOrder) {
  // Asked before the order is sent, so that the quote can't reflect the order's own fill.
  const shownFee = callEngine('GetOrderFee', feeRequest ?? {}).OrderFee;
  const { status, OrderId } = callEngine('SendOrder', order);
  // A function, because it runs twice: right after sending, and again after the market has moved
  // to the stop price.
  const getExecution = () => {
    // resetExchange doesn't remove trades, so those of earlier rounds are filtered out by order.
    const trades = getTrades(world, place.accountId).filter((trade) => trade.OrderId === OrderId);
    // The leading 0 makes the sum 0 when there are no trades. Decimal addition avoids float errors
    // that would break the === comparison of quantities.
    const sum = (field: 'Value' | 'Fee' | 'Quantity') =>
      BigNumber.sum(0, ...trades.map((trade) => trade[field])).toNumber();
    return {
      trades,
      value: sum('Value'),
      fee: sum('Fee'),
      isWhole: sum('Quantity') === Number(order.Quantity),
    };
  };
  const open = world.engine.openOrder(OrderId);
  /** Money that the order has spent so far, plus the money that the engine holds for its unfilled part. */
  const committed = getExecution().value + (open?.held.toNumber() ?? 0);
  // Has to follow the calculation of committed, which describes the order before its stop price is
  // reached.
  if (open?.stopPrice) publish('BTC/CAD', open.stopPrice.toNumber());
  const { trades, ...end } = getExecution();
  // every is true for an empty list, but isWhole already excludes an order without trades.
  const isFilledAsTaker = end.isWhole && trades.every(({ MakerTaker }) => MakerTaker === 'Taker');
  // isWaiting tells whether the order was open right after sending, even if the price move has
  // filled it since.
  return { status, shownFee, committed, isWaiting: Boolean(open), isFilledAsTaker, ...end };
}

describe.each([
  ['order form', orderForm],
  ['order page', orderPage],
])('%s', (_, form) => {
  test.each(ORDERS.map(({ type }) => type))(
    'shows the total and fee at which the engine executes random orders of type %p',
    (type) => {
      let filled = 0;
      // Runs at least 60 rounds, skipped ones included, and goes on until one order has filled
      // completely as taker. No type can pass without its fee being compared.
      for (let count = 0; count < 60 || filled === 0; count++) {
        resetExchange();
        const side = pick(OrderSide.Buy, OrderSide.Sell);
        const typed = form(type, side);
        if (!typed) continue;
        const { status, committed, isWaiting, isFilledAsTaker, value, fee, shownFee } = executeOrder(typed);
        expect(status).toBe('Accepted');
        const total = Number(typed.total);
        // A stop order with a total of 50,000 may deviate by 1,500, a limit order by nothing
        // beyond STEP_WORTH.
        const depth = STOPS.includes(type) ? total * STOP_TOLERANCE : 0;
        if (side === OrderSide.Buy)
          expect(committed).toBeLessThan(total + STEP_WORTH + (isWaiting ? 0 : depth));
        // The checks below compare complete taker fills only; orders that rest or fill partly end
        // here.
        if (!isFilledAsTaker) continue;
        filled++;
        if (side === OrderSide.Buy) expect(Math.abs(fee - shownFee)).toBeLessThan(0.000001);
        else {
          // Only a lower bound, since a sale may bring more than the form has shown.
          expect(value).toBeGreaterThan(total - STEP_WORTH - depth);
          // toBeCloseTo accepts half a unit of the last digit: with 1 digit a ratio of 1.04 passes
          // and 1.06 fails, while market orders must agree to 0.0000005.
          expect(fee / shownFee).toBeCloseTo(1, type === OrderType.Market ? 6 : 1);
        }
      }
    },
  );
});

test('fills a market order at exactly the price and total that the user saw', () => {
  const positions = Object.entries(FUNDS).map(([id, Amount]) => ({
    ProductId: Number(id),
    ProductSymbol: '',
    Amount,
    Hold: 0,
  }));
  const asset = { productId: product1Id, symbol: 'BTC' };
  const quote = { productId: product2Id, symbol: 'CAD' };
  for (let count = 0; count < 100; count++) {
    resetExchange();
    // Follows the reset, which would put the price back to START.
    publish('BTC/CAD', Number(randomPrice()));
    const pair = { asset, quote, instrument };
    const market = getTradeMarket(pair, getMarket().levels, positions);
    const empty = emptyDraft(OrderType.Market, pick(OrderSide.Buy, OrderSide.Sell));
    const view = viewTrade(enterAmount(empty, 'size', randomAmount(0.5, 6), market), pair, market);
    const shown = estimate(view, instrument);
    const order = createOrderRequest(view.order, place);
    // executeOrder doesn't read the total; it is passed for the type. The fee request is left out
    // because this test ignores the fee.
    const value = new BigNumber(executeOrder({ order, total: shown.total }).value);
    // Compares without tolerance. A value of 64,225 for 0.5 BTC must have been shown as a price of
    // 128,450.00 and a total of 64225.
    expect([shown.price, Number(shown.total)]).toEqual([
      value.div(view.order.size).toFormat(2),
      value.dp(2).toNumber(),
    ]);
  }
});
