/*
 * Exercises `withRetries` with fake timers, a mocked request that fails by default, and a fake
 * engine connection. The tests let simulated seconds pass, trigger events such as a sign-out or a
 * new engine session, and count the requests sent so far. Before each test, an account is signed
 * in and a session started, because the default lifetime stops retrying without a signed-in user.
 */
import NetInfo from '@react-native-community/netinfo';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { setAppState } from '../../test/app_state';
import { withRetries } from './retry';

const ACCOUNT = 5;
const { authStore, userStore } = appStore;

const request = jest.fn<Promise<string>, []>();
const apply = jest.fn();
/**
 * The async variant also runs promise callbacks, so `pass(0)` is enough to let a triggered retry
 * send its request.
 */
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

let setOnline: (isConnected: boolean) => void = () => {};

/** Starts a new engine session on a fake connection, which replaces the previous one. */
function startEngineSession() {
  const socket = { close: () => undefined } as WebSocket;
  jest.spyOn(globalThis, 'WebSocket').mockReturnValueOnce(socket);
  WebSocketManager.reset();
  WebSocketManager.initConnection();
  socket.onopen?.({} as Event);
  authStore.setSocketSession(true);
}

beforeEach(() => {
  jest.useFakeTimers();
  request.mockReset().mockRejectedValue({});
  apply.mockReset();
  // Keeps the listener that is registered for network changes, so that `setOnline` can call it.
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    setOnline = (isConnected) => listener({ isConnected } as never);
    return jest.fn();
  });
  userStore.setAccountId(ACCOUNT);
  authStore.setIsAuthorized(true);
  startEngineSession();
});
afterEach(() => {
  authStore.setIsAuthorized(false);
  WebSocketManager.reset();
  jest.useRealTimers();
});

test('retries until the request succeeds, and doubles the delay each time from 2 up to 60 seconds', async () => {
  const done = withRetries({ request, apply })(appStore);
  const times: number[] = [];
  for (let second = 1; second <= 182; second += 1) {
    const before = request.mock.calls.length;
    await pass(1);
    if (request.mock.calls.length > before) times.push(second);
  }
  // The delays are 2, 4, 8, 16, 32, 60 and 60 seconds, and these are their running sums. Without
  // the limit, the sixth delay would be 64.
  expect(times).toEqual([2, 6, 14, 30, 62, 122, 182]);

  request.mockResolvedValue('data');
  await pass(60);
  await done;
  expect(apply.mock.calls).toEqual([[appStore, 'data']]);
  await pass(120);
  // The first request, the seven retries above, and the successful one at 242 seconds.
  expect(request).toHaveBeenCalledTimes(9);
});

test.each([
  ['the app returns from the background', () => setAppState('background'), () => setAppState('active')],
  ['the phone is online again', () => setOnline(false), () => setOnline(true)],
])("doesn't retry a failed request until %s", async (_, leave, comeBack) => {
  void withRetries({ request })(appStore);
  await pass(1);
  leave();
  // This is longer than the maximum delay of 60 seconds, so a timer that kept running would have
  // sent a retry.
  await pass(300);
  expect(request).toHaveBeenCalledTimes(1);
  comeBack();
  await pass(0);
  expect(request).toHaveBeenCalledTimes(2);
});

test('retries a failed request as soon as a new engine session starts', async () => {
  void withRetries({ request })(appStore);
  await pass(1);
  startEngineSession();
  await pass(0);
  expect(request).toHaveBeenCalledTimes(2);
});

test('retries a request with the lifetime "engineSession" only until the engine session ends', async () => {
  void withRetries({ request, lifetime: 'engineSession' })(appStore);
  await pass(1);
  // The new session is connected, too, so it takes the check from `trackConnection` to stop the
  // retries.
  startEngineSession();
  await pass(300);
  expect(request).toHaveBeenCalledTimes(1);
});

test.each([
  ['the user signs out', () => authStore.setIsAuthorized(false)],
  ['the user switches to another account', () => userStore.setAccountId(6)],
])('stops retrying when %s, and ignores a late response', async (_, leave) => {
  const load = withRetries({ request, apply });
  const failing = load(appStore);
  await pass(1);
  let reply = (_data: string) => {};
  request.mockImplementation(() => new Promise((resolve) => (reply = resolve)));
  // Brings the clock to 2 seconds, when the second request goes out. It stays pending until
  // `reply` is called.
  await pass(1);
  leave();
  reply('data');
  await failing;
  expect(apply).not.toHaveBeenCalled();
  await pass(300);
  expect(request).toHaveBeenCalledTimes(2);
});

test('retries requests for public data whether or not a user is signed in', async () => {
  authStore.setIsAuthorized(false);
  const done = withRetries({ request, apply, lifetime: 'app' })(appStore);
  await pass(2);
  expect(request).toHaveBeenCalledTimes(2);
  authStore.setIsAuthorized(true);
  request.mockResolvedValue('data');
  // After the second failure at 2 seconds, the next retry is due 4 seconds later.
  await pass(4);
  await done;
  expect(apply).toHaveBeenCalledTimes(1);
});

test('retries only the latest of several requests for the same data, and completes all of them with its reply', async () => {
  const load = withRetries({ request });
  const calls = [load(appStore), load(appStore)];
  await pass(1);
  calls.push(load(appStore));
  // The clock is now at 2.9 seconds. Retries of the first two calls would have come at 2, but the
  // third call replaced them at 1, and its own retry is due at 3.
  await pass(1.9);
  expect(request).toHaveBeenCalledTimes(3);
  request.mockResolvedValue('data');
  await pass(0.2);
  await Promise.all(calls);
  expect(request).toHaveBeenCalledTimes(4);
});
