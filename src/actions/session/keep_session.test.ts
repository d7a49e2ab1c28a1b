import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { waitFor } from '@testing-library/react-native';
import { when } from 'mobx';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { comeBackAfter, setAppState } from '../../../test/app_state';
import { openScreen } from '../../../test/open_screen';
import { pause } from '../../../test/pause';
import { keepSession } from './keep_session';

const app = openScreen();
const { authStore, userStore, utilsStore } = appStore;

const listeners = new Set<(state: NetInfoState) => void>();
/**
 * Connects or disconnects the phone. The internet always seems unreachable, as in a company network that blocks
 * reachability checks.
 */
function setNetwork(isConnected: boolean) {
  const state = { isConnected, isInternetReachable: false } as NetInfoState;
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    listeners.add(listener);
    listener(state);
    return () => listeners.delete(listener);
  });
  for (const listener of listeners) listener(state);
}

let stop = () => {};
beforeEach(() => {
  setNetwork(true);
  stop = keepSession(appStore);
});
afterEach(() => {
  stop();
  app.signOut();
  utilsStore.setTopMessageKey('');
});

const waitForSession = (isExpected: boolean) =>
  waitFor(() => expect(authStore.isSocketSessionConnected).toBe(isExpected), { timeout: 8000 });

const loseConnection = async () => {
  // Starts watching the connection before it is lost. Otherwise, the app could reconnect first, and the test would wait
  // forever.
  const lost = when(() => !authStore.isSocketSessionConnected);
  app.exchange.control.dropSockets();
  await lost;
};

test.each<[string, string, () => Promise<void>]>([
  ['a lost connection', 'stays signed in', loseConnection],
  [
    'a lost connection after 30 minutes of use',
    'stays signed in',
    async () => {
      const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 31 * 60_000);
      await loseConnection();
      now.mockRestore();
    },
  ],
  ['two minutes in another app', 'stays signed in', async () => comeBackAfter(2)],
  ['30 minutes in another app', 'is signed out', async () => comeBackAfter(30)],
  [
    'a restart of the engine that rejects all sign-ins for a while',
    'stays signed in',
    async () => {
      app.exchange.control.refuse('WebAuthenticateUser', 'Server Error');
      const sent = jest.spyOn(WebSocketManager, 'send').mockClear();
      await loseConnection();
      await waitFor(() => expect(sent).toHaveBeenCalled());
      app.exchange.control.restore();
    },
  ],
  [
    'a rejection of the session by the engine',
    'is signed out and sees a message',
    async () => {
      app.exchange.control.endSessions('olivia');
      await loseConnection();
    },
  ],
])(
  'keeps or ends the session after an interruption: after %s, the user %s',
  async (_, outcome, happens) => {
    await app.signIn('olivia');
    await happens();
    await waitForSession(true);
    expect(authStore.isAuthorized).toBe(outcome === 'stays signed in');
    expect(utilsStore.topMessageKey).toBe(outcome.endsWith('message') ? 'sign_in:session_ended' : '');
    if (authStore.isAuthorized) {
      const account = { OMSId: 1, AccountId: userStore.accountId };
      expect(await WebSocketManager.request('GetOpenOrders', account)).toEqual(expect.any(Array));
    }
  },
  20_000,
);

type Situation = { isOffline?: boolean; isOrderPending?: boolean };

test.each<[outcome: string, when: string, minutes: number, Situation]>([
  ['keeps the connection', 'almost one minute', 0.99, {}],
  ['opens a new connection', 'two minutes', 2, {}],
  ['keeps the connection', 'two minutes if the reply to an order is pending', 2, { isOrderPending: true }],
  ['closes the connection', 'two minutes without a network', 2, { isOffline: true }],
  ['opens a new connection', 'almost 30 minutes', 29.99, {}],
  ['signs the user out and opens a new connection', '30 minutes', 30, {}],
  ['signs the user out and closes the connection', '30 minutes without a network', 30, { isOffline: true }],
])(
  '%s when the app returns to the foreground after %s',
  async (outcome, _, minutes, { isOffline, isOrderPending }) => {
    await app.signIn('olivia');
    const isSameConnection = WebSocketManager.trackConnection();
    if (isOrderPending) {
      app.exchange.control.silence('SendOrder');
      WebSocketManager.request('SendOrder', {} as never).catch(() => undefined);
    }
    if (isOffline) setNetwork(false);
    comeBackAfter(minutes);
    const change = WebSocketManager.connected ? 'opens a new connection' : 'closes the connection';
    const connection = isSameConnection() ? 'keeps the connection' : change;
    expect(authStore.isAuthorized ? connection : `signs the user out and ${connection}`).toBe(outcome);
  },
);

test('connects as soon as the phone has a network, and sends only one request for a session', async () => {
  stop();
  app.signOut();
  setNetwork(false);
  stop = keepSession(appStore);
  expect(WebSocketManager.connected).toBe(false);

  const sent = jest.spyOn(WebSocketManager, 'send').mockClear();
  setNetwork(true);
  setNetwork(true); // Phones also report changes that don't matter here, such as a weaker signal.
  await waitForSession(true);
  await WebSocketManager.request('GetLevel1Summary', { OMSId: 1 });
  expect(sent.mock.calls.map(([method]) => method)).toEqual(['WebAuthenticateUser', 'GetLevel1Summary']);
});

test('reconnects only in the foreground if the connection is lost in the background', async () => {
  await waitForSession(true);
  setAppState('background');
  await loseConnection();
  await pause(50);
  expect(WebSocketManager.connected).toBe(false);
  setAppState('active');
  expect(WebSocketManager.connected).toBe(true);
});

test('keeps the user signed in if a reply for the earlier anonymous session arrives late', async () => {
  const held = app.exchange.control.hold('WebAuthenticateUser');
  await app.signIn('olivia');
  const { sessionToken } = authStore;
  expect(sessionToken).not.toBe('');
  (await held)();
  await pause(50);
  expect(authStore).toMatchObject({ sessionToken, isAuthorized: true, isSocketSessionConnected: true });
});

test('opens a new connection if the gateway does not reply', async () => {
  stop();
  app.signOut();
  app.exchange.control.silence('WebAuthenticateUser');
  const sent = jest.spyOn(WebSocketManager, 'send').mockClear();
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const inTime = { timeout: 40_000, interval: 200 };
  stop = keepSession(appStore);
  await waitFor(() => expect(sent).toHaveBeenCalled(), inTime);
  await waitFor(() => expect(WebSocketManager.connected).toBe(false), inTime);
  app.exchange.control.restore();
  await waitFor(() => expect(authStore.isSocketSessionConnected).toBe(true), inTime);
  jest.useRealTimers();
});

test('starts a new engine session after the phone has slept or the back end has signed the user out', async () => {
  await waitForSession(true);
  app.exchange.control.muteSockets();
  const onClose = jest.fn();
  WebSocketManager.setHandlers({ onClose });
  comeBackAfter(2);
  await waitForSession(false);
  await waitForSession(true);
  expect(onClose).toHaveBeenCalledTimes(1);

  await app.signIn('olivia');
  const send = jest.spyOn(WebSocketManager, 'send').mockClear();
  appStore.sessionCallbacks.signedOut();
  await waitForSession(false);
  await waitForSession(true);
  expect(send.mock.calls).toEqual([
    ['Logout', {}],
    ['WebAuthenticateUser', { SessionToken: '' }],
  ]);
});

test('connects again at once if the user signs out during a reconnection', async () => {
  await app.signIn('olivia');
  app.exchange.control.silence('WebAuthenticateUser');
  const sent = jest.spyOn(WebSocketManager, 'send').mockClear();
  await loseConnection();
  await waitFor(() => expect(sent).toHaveBeenCalled());
  app.exchange.control.restore();
  app.signOut();
  await waitFor(() => expect(authStore.isSocketSessionConnected).toBe(true), { timeout: 2000 });
});
