import { act, waitFor } from '@testing-library/react-native';
import { loadVerificationLevel } from '@/actions/account/load_account';
import type { EngineOrder } from '@/services/trading/engine_order';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import type { LostOrder } from '@/stores/lost_replies';
import { NotificationType } from '@/stores/notification';
import { phrase } from '@/translations';
import { openScreen } from '../../../test/open_screen';
import { pause } from '../../../test/pause';
import { pressAlertButton } from '../../../test/press_alert';
import { silenceOrders } from '../../../test/silence_orders';
import { waitForEngine } from '../../../test/wait_for_engine';
import { followOrders } from './follow_orders';
import { loadOpenOrders } from './load_orders';
import { lookUpLostOrder } from './lost_order';
import { type NewOrder, sendOrder } from './send_order';

/** The user Felix has more orders than fit on one page. */
const app = openScreen({ as: 'felix' });

let isOldestFirst = false;

beforeAll(() => {
  const request = WebSocketManager.request.bind(WebSocketManager) as (...sent: unknown[]) => Promise<never>;
  jest.spyOn(WebSocketManager, 'request').mockImplementation(async (method, payload, isWanted) => {
    if (method !== 'GetOrderHistory' || !isOldestFirst) return request(method, payload, isWanted);
    const { StartIndex = 0, limit = 0 } = payload as { StartIndex?: number; limit?: number };
    const all: EngineOrder[] = [];
    for (let page: EngineOrder[] = []; !all.length || page.length; all.push(...page))
      page = await request(method, { ...payload, StartIndex: all.length, limit: 100 });
    return all.reverse().slice(StartIndex, StartIndex + limit) as never;
  });
  app.exchange.control.deposit('felix', 'CAD', 5000);
  followOrders(appStore);
});

/** Waits for a dialog and presses its button. */
async function dismiss(title: string) {
  await waitFor(() => expect(app.alert.mock.lastCall?.[0]).toBe(title));
  const ok = app.alert.mock.lastCall?.[2]?.[0];
  app.alert.mockClear();
  await act(async () => pressAlertButton(ok));
}

async function renewSession() {
  const { authStore, tradingStore } = appStore;
  app.exchange.control.dropSockets();
  await waitFor(() => expect(authStore.isSocketSessionConnected).toBe(false));
  await app.connect();
  await waitFor(() => expect(tradingStore.latestOrders).toBeDefined());
}

async function loseConnection() {
  await waitForEngine();
  app.exchange.control.dropSockets();
  await dismiss('Order status unknown');
  await app.connect();
}

/**
 * Sends an order to buy 0.001 bitcoin, with the changes in `more`. Most orders in these tests have the same size, so
 * that the app can't recognise an order by its size.
 */
const send = (more = {}) => {
  const { accountId } = appStore.userStore;
  const order = { Side: 0, OrderType: 2, TimeInForce: 1, Quantity: '0.001', LimitPrice: '50000' };
  return sendOrder(appStore, {
    OMSId: 1,
    AccountId: accountId,
    InstrumentId: 1,
    ...order,
    ...more,
  } as NewOrder);
};

/** Drops the next message that the app sends to the exchange. */
const loseNextMessage = () =>
  jest.spyOn(WebSocketManager, 'send').mockImplementationOnce(() => {
    WebSocketManager.eventIdentifier += 2;
  });

test.each([
  ['newest', false],
  ['oldest', true],
])(
  'after a lost reply, finds the order in an order history that lists the %s orders first',
  async (_, isReversed) => {
    isOldestFirst = isReversed;
    await renewSession();
    expect(await send()).toEqual({ kind: 'placed' });

    silenceOrders(app.exchange);
    const arrived = send();
    await loseConnection();
    expect(await arrived).toEqual({ kind: 'placed' });

    app.exchange.control.restore();
    await waitFor(() => expect(appStore.tradingStore.latestOrders).toBeDefined());
    loseNextMessage();
    const sent = send();
    await loseConnection();
    await dismiss('Order not placed');
    expect(await sent).toEqual({ kind: 'not_sent' });
  },
);

test("doesn't wait for a late reply if events have already reported the order as placed", async () => {
  await renewSession();
  const held = app.exchange.control.hold('SendOrder');
  expect(await send()).toEqual({ kind: 'placed' });
  expect(await send()).toEqual({ kind: 'placed' });
  (await held)(); // sends the late reply to the first order
  await waitForEngine();
  await waitFor(() => expect(appStore.utilsStore.isAppBlocked).toBe(false));
  expect(app.alert).not.toHaveBeenCalled();
});

test.each([
  ['connection is lost', () => app.exchange.control.dropSockets()],
  ['user signs out', () => app.signOut()],
])(
  'shows no dialog about a missing reply if the %s after an event has reported the order',
  async (_, interrupt) => {
    await renewSession();
    const countOrders = () => appStore.tradingStore.latestOrders?.size ?? 0;
    const before = countOrders();
    app.exchange.control.silence('SendOrder');
    const sent = send();
    await waitFor(() => expect(countOrders()).toBe(before + 1));
    act(interrupt);
    expect(await sent).toEqual({ kind: 'placed' });
    expect(app.alert).not.toHaveBeenCalled();
    expect(appStore.lostReplies.list).toEqual([]);
    if (!appStore.authStore.isAuthorized) await app.signIn('felix');
    else await app.connect();
    // Load the verification level now, so that the next test's order doesn't have to wait for it.
    await act(() => loadVerificationLevel(appStore));
  },
);

test.each([
  ['placed', false],
  ['edited', true],
])('waits for the visible banner to close before showing that an order was %s', async (outcome, isEdited) => {
  const { tradingStore, utilsStore } = appStore;
  await renewSession();
  await loadOpenOrders(appStore);
  const OrderIdToReplace = tradingStore.openOrders[0]?.OrderId;
  utilsStore.setTopNotification(null);
  silenceOrders(app.exchange);
  const sent = send(isEdited ? { OrderIdToReplace } : {});
  await loseConnection();
  const saved = { type: NotificationType.successful, messageKey: phrase('Saved') };
  act(() => utilsStore.setTopNotification(saved));
  expect(await sent).toEqual({ kind: 'placed' });
  await pause(300);
  act(() => utilsStore.setTopNotification(null));
  await waitFor(() => expect(utilsStore.topNotification?.messageKey).toMatch(outcome));
  utilsStore.setTopNotification(null);
});

/** Order quantity of 9 bitcoins. The exchange rejects such an order, because it costs more than the account has. */
const UNPAYABLE = { Quantity: '9' };

test('says after a restart that an order was not placed if the exchange has rejected it', async () => {
  await renewSession();
  const known = [...(appStore.tradingStore.latestOrders?.keys() ?? [])];
  const { accountId } = appStore.userStore;
  const order = { InstrumentId: 1, Side: 0, ...UNPAYABLE };
  const sent = { OMSId: 1, AccountId: accountId, OrderType: 2, TimeInForce: 1, LimitPrice: '50000' } as const;
  expect(await WebSocketManager.request('SendOrder', { ...sent, ...order })).toMatchObject({
    status: 'Rejected',
  });
  const lost: LostOrder = { kind: 'order', accountId, at: Date.now(), mayArrive: true, order, known };
  const outcome = lookUpLostOrder(appStore, lost, true);
  await dismiss('Order not placed');
  expect(await outcome).toBe('not_sent');
});

test("doesn't mistake an earlier rejected order for an identical order whose reply was lost", async () => {
  await renewSession();
  expect(await send(UNPAYABLE)).toMatchObject({ kind: 'refused' });
  app.alert.mockClear();
  loseNextMessage();
  const sent = send(UNPAYABLE);
  await waitForEngine();
  // The app closes a connection on which no message arrives for 30 seconds. Close it now, so that the test doesn't have
  // to wait.
  act(() => WebSocketManager.reset());
  await dismiss('Order status unknown');
  await app.connect();
  await waitFor(() => expect(app.alert.mock.lastCall?.[1]).toMatch('may still reach the exchange'));
  await dismiss('Order status unknown');
  expect(await sent).toEqual({ kind: 'unknown' });
});

test("doesn't mistake an order of the active account for a lost order of another account", async () => {
  const { accountId } = appStore.userStore;
  const known = [...(appStore.tradingStore.latestOrders?.keys() ?? [])];
  expect(await send()).toEqual({ kind: 'placed' });
  await waitFor(() => expect(appStore.tradingStore.latestOrders?.size).toBeGreaterThan(known.length));
  const order = { InstrumentId: 1, Side: 0, Quantity: '0.001' };
  const lost: LostOrder = { kind: 'order', accountId: accountId + 1, at: Date.now(), order, known };
  expect(await lookUpLostOrder(appStore, lost)).toBe('unknown');
  expect(appStore.lostReplies.list).toEqual([lost]);
  appStore.lostReplies.settle(lost);
});

test('says that the order status is unknown if an unreadable record could be the order whose reply was lost', async () => {
  isOldestFirst = false;
  const accountId = appStore.userStore.accountId;
  const order = { InstrumentId: 1, Side: 0, Quantity: '7' };
  const lost: LostOrder = { kind: 'order', accountId, at: Date.now(), order, known: [1] };
  const page = [undefined, { OrderId: 1, ReceiveTime: 1 }];
  jest.spyOn(WebSocketManager, 'request').mockResolvedValueOnce(page);
  const late = lookUpLostOrder(appStore, lost, true);
  await dismiss('Order status unknown');
  expect(await late).toBe('unknown');
});

test("doesn't mistake an earlier order for a new order whose reply was lost, even if the earlier order changes", async () => {
  isOldestFirst = false;
  const { exchange } = app;
  const AccountId = appStore.userStore.accountId;
  expect(await send()).toEqual({ kind: 'placed' });
  const passing = { OMSId: 1, AccountId, InstrumentId: 1, Side: 0, OrderType: 2, TimeInForce: 3 } as const;
  for (let i = 0; i < 40; i++)
    await WebSocketManager.request('SendOrder', { ...passing, Quantity: '0.002', LimitPrice: '50000' });
  await renewSession();

  loseNextMessage();
  const sent = send();
  await loseConnection();
  const [lost] = appStore.lostReplies.list;
  await dismiss('Order not placed');
  expect(await sent).toEqual({ kind: 'not_sent' });

  const late = lookUpLostOrder(appStore, { ...(lost as LostOrder), mayArrive: true }, true);
  await waitFor(() => expect(app.alert).toHaveBeenCalled());
  exchange.control.cancelOrder('felix');
  await waitForEngine();
  await dismiss('Order status unknown');
  expect(await late).toBe('unknown');
});

test("doesn't load the whole order history if the earlier orders are unknown", async () => {
  isOldestFirst = false;
  await renewSession();
  const request = jest.spyOn(WebSocketManager, 'request').mockClear();
  const order = { InstrumentId: 1, Side: 0, Quantity: '0.123' };
  const lost: LostOrder = { kind: 'order', accountId: appStore.userStore.accountId, at: Date.now(), order };
  const outcome = lookUpLostOrder(appStore, lost, true);
  await dismiss('Order status unknown');
  expect(await outcome).toBe('unknown');
  expect(request.mock.calls.filter(([method]) => method === 'GetOrderHistory')).toHaveLength(1);
});
