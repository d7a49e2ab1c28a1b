import { act, waitFor } from '@testing-library/react-native';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { followOrders } from './follow_orders';
import { tellRejection } from './rejections';
import { sendOrder } from './send_order';

const app = openScreen({ as: 'olivia' });

const OMSId = 1;
const BUY = 0;
const SELL = 1;

const order = (more: object = {}) => ({
  ...{ OMSId, AccountId: appStore.userStore.accountId, InstrumentId: 1 },
  ...{ Side: BUY, OrderType: 1, Quantity: '0.01' },
  ...more,
});
const send = (more?: object) => sendOrder(appStore, order(more));
/** The newest first. */
const history = async () => {
  const { accountId: AccountId } = appStore.userStore;
  return (await WebSocketManager.request('GetOrderHistory', { OMSId, AccountId })).reverse();
};

const told = () => app.alert.mock.calls.map(([title, message]) => [title, message].filter(Boolean).join(' '));
const isTold = (text: string) => waitFor(() => expect(told()).toContainEqual(expect.stringContaining(text)));
const dismiss = () => act(async () => app.alert.mock.lastCall?.[2]?.[0]?.onPress?.());

/** Listens for refused orders, as a trading screen does. */
const hearRejections = () =>
  WebSocketManager.setHandlers({
    onMessage: ({ method, data }) => method === 'NewOrderRejectEvent' && tellRejection(data),
  });

beforeAll(() => {
  followOrders(appStore);
});
beforeEach(async () => {
  if (!appStore.authStore.isSocketSessionConnected) await app.connect();
});

test('sends one order on a double tap, and blocks the screen until the reply', async () => {
  const before = await history();
  const both = [send(), send()];
  expect(appStore.utilsStore.isAppBlocked).toBe(true);
  expect(await Promise.all(both)).toEqual([{ kind: 'placed' }, undefined]);
  await waitFor(() => expect(appStore.utilsStore.isAppBlocked).toBe(false));
  expect(await history()).toHaveLength(before.length + 1);
  expect(told()).toEqual([]);
});

test('sends an order even if the earlier orders can’t be loaded', async () => {
  app.exchange.control.silence('GetOrderHistory');
  act(() => appStore.tradingStore.setLatestOrders(undefined));
  const begun = Date.now();
  expect(await send()).toEqual({ kind: 'placed' });
  expect(Date.now() - begun).toBeLessThan(5000);
});

test('waits for the verification level before it sends an order, but not for long', async () => {
  const { userStore } = appStore;
  act(() => userStore.forgetAccount());
  const sent = send();
  act(() => userStore.setVerificationLevel(0));
  expect(await sent).toEqual({ kind: 'not_sent' });
  expect(told()).toEqual([expect.stringContaining('Complete verification')]);

  act(() => userStore.forgetAccount());
  expect(await send()).toEqual({ kind: 'placed' });
  act(() => userStore.setVerificationLevel(2));
});

test('replaces an open order', async () => {
  const limit = { OrderType: 2, TimeInForce: 1, LimitPrice: '50000' };
  await send(limit);
  const [first] = await history();
  expect(await send({ ...limit, LimitPrice: '60000', OrderIdToReplace: first?.OrderId })).toEqual({
    kind: 'placed',
  });
  expect((await history()).slice(0, 2).map((order) => [order?.Price, order?.OrderState])).toEqual([
    [60_000, 'Working'],
    [50_000, 'Canceled'],
  ]);
});

test.each([
  ['a buy, from the reply', BUY, true, 'Rejected. Market is closed'],
  ['a sale, from the event', SELL, true, 'Rejected Market is closed'],
  ['a sale without an event, from the reply', SELL, false, 'Rejected. Market is closed'],
])('explains a refused order once: %s', async (_, Side, isHeard, words) => {
  const release = isHeard ? hearRejections() : undefined;
  app.exchange.control.disorder(isHeard); // the event comes twice
  app.exchange.control.refuse('SendOrder', 'Market is closed');
  expect(await send({ Side })).toEqual({ kind: 'refused', reason: 'Market is closed' });
  expect(told()).toEqual([words]);
  app.exchange.control.disorder(false);
  release?.();
});

test('shows no dialog for an order above the investment limit, as a sheet explains it', async () => {
  hearRejections();
  app.exchange.control.publish('DOGE/CAD', 8);
  app.exchange.control.refuse('SendOrder');
  expect(await send({ InstrumentId: 7, Quantity: '100' })).toEqual({ kind: 'over_limit' });
  expect(told()).toEqual([]);
});

test('never sends an order that was placed offline', async () => {
  const before = await history();
  app.exchange.control.dropSockets();
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(false));
  expect(await send()).toEqual({ kind: 'not_sent' });
  expect(told()).toEqual([expect.stringContaining('Your order was not sent')]);
  await app.connect();
  expect(await history()).toHaveLength(before.length);
});

/** The next frame never reaches the exchange. */
const loseNextFrame = () =>
  jest.spyOn(WebSocketManager, 'send').mockImplementationOnce(() => {
    WebSocketManager.eventIdentifier += 2;
  });

test.each([
  ['was placed', true, 'placed'],
  ['never arrived', false, 'not_sent'],
])(
  'looks up an order that %s if its reply is lost, and doesn’t send it again',
  async (_, hasArrived, kind) => {
    const before = await history();
    if (hasArrived) app.exchange.control.silence('SendOrder');
    else loseNextFrame();
    const sent = send();
    await history();
    app.exchange.control.dropSockets();
    await isTold('Order status unknown');
    await dismiss();
    await app.connect();
    if (!hasArrived) {
      await isTold('Order not placed');
      await dismiss();
    }
    expect(await sent).toEqual({ kind });
    expect(await history()).toHaveLength(before.length + Number(hasArrived));
  },
);

test.each([
  ['unknown if it doesn’t appear', false, 'unknown'],
  ['placed once it appears', true, 'placed'],
])('after the app closes the connection, a pending order is %s', async (_, arrives, kind) => {
  loseNextFrame();
  const sent = send();
  act(() => WebSocketManager.reset()); // as after 30 seconds of silence
  await isTold('Order status unknown');
  await dismiss();
  await app.connect();
  await isTold('may still reach the exchange');
  const read = app.alert.mock.lastCall?.[2]?.[0]?.onPress;
  expect(await send()).toEqual({ kind: 'not_sent' }); // the next one waits until this has been read
  await isTold('still looking up');
  if (arrives) {
    const { OrderId = 0 } = await WebSocketManager.request('SendOrder', order());
    await waitFor(() => expect(appStore.tradingStore.latestOrders?.has(OrderId)).toBe(true));
  }
  await act(async () => read?.());
  expect(await sent).toEqual({ kind });
});

test('loads the positions once for an order that is filled in many parts', async () => {
  const sent = jest.spyOn(WebSocketManager, 'send');
  const readings = () => sent.mock.calls.filter(([method]) => method === 'GetAccountPositions').length;
  await send({ InstrumentId: 3, Quantity: '3' });
  await waitFor(() => expect(readings()).toBeGreaterThan(0));
  await new Promise((done) => setTimeout(done, 300));
  expect(readings()).toBe(1);
});

test('shows nothing about a lost reply after a sign-out, and lets the next user send an order', async () => {
  app.exchange.control.silence('SendOrder');
  const sent = send();
  await history();
  act(() => app.signOut());
  expect(await sent).toEqual({ kind: 'unknown' });
  expect(told()).toEqual([]);
  app.exchange.control.restore();
  await app.signIn('noah');
  await app.connect();
  expect(await send()).toEqual({ kind: 'placed' });
});
