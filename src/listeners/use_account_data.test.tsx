/*
 * Tests `useAccountData` with promises that stay open until a test settles them, so each test
 * decides the order in which replies arrive. `fetchList` records its calls in `requests`, and
 * `settle` picks one by index, where 0 is the load at mount. The account comes from the shared
 * `appStore`, so it is reset before each test. Timers are fake because failures schedule retries.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
import { useAccountData } from './use_account_data';

type Request = {
  accountId: number;
  productId: number;
  answer: (list: string[]) => void;
  fail: (failure: object) => void;
};

let requests: Request[] = [];
/**
 * Must keep one identity across renders, since the hook treats another function as another subject
 * and loads again.
 */
const fetchList = (accountId: number, productId: number) =>
  new Promise<string[]>((answer, fail) => requests.push({ accountId, productId, answer, fail }));
/**
 * The async `act` lets the hook continue after its `await` and render the result before the test
 * goes on.
 */
const settle = (number: number, how: (request: Request) => void) =>
  act(async () => how(requests[number] as Request));

beforeEach(() => {
  jest.useFakeTimers();
  requests = [];
  appStore.userStore.setAccountId(5);
  appStore.authStore.setIsAuthorized(true);
});
afterEach(() => jest.useRealTimers());

const wrapper = ({ children }: PropsWithChildren) => (
  <StoresProvider appStore={appStore}>{children}</StoresProvider>
);
const read = () =>
  renderHook((productId: number) => useAccountData(fetchList, productId), { wrapper, initialProps: 1 });

test('never replaces newer data with the reply to an earlier request', async () => {
  const { result } = read();
  expect(result.current.isLoading).toBe(true);
  act(() => void result.current.reload());
  act(() => void result.current.reload());
  await settle(2, (request) => request.fail({ status: 400, data: { message: 'Closed for lunch' } }));
  expect(result.current).toMatchObject({ problem: 'Closed for lunch', isLoading: false });
  // Request 1 is older than the failed request 2, but no later request has delivered data, so its
  // reply counts and clears the problem. Request 0 then comes too late.
  await settle(1, (request) => request.answer(['new']));
  await settle(0, (request) => request.answer(['old']));
  expect(result.current).toMatchObject({ data: ['new'], problem: undefined });

  act(() => void result.current.reload());
  // `setData` makes the hook ignore pending replies. Otherwise, request 3 would bring the deleted
  // row back.
  act(() => result.current.setData([]));
  await settle(3, (request) => request.answer(['deleted since']));
  expect(result.current.data).toEqual([]);
});

test("never shows the previous account's data after the user has switched accounts or signed out", async () => {
  const { result, rerender } = read();
  await settle(0, (request) => request.answer(['of 5']));
  act(() => void result.current.reload());

  act(() => appStore.userStore.setAccountId(6));
  // The component made by `renderHook` isn't an observer, so it must be rendered by hand to read
  // account 6.
  rerender(1);
  expect(result.current.data).toBeUndefined();
  await settle(1, (request) => request.answer(['of 5']));
  expect(result.current.data).toBeUndefined();
  expect(requests[2]?.accountId).toBe(6);

  act(() => appStore.authStore.setIsAuthorized(false));
  // Nothing has rendered since the sign-out, so the subject still matches. Only the `isActive`
  // check after the `await` keeps this reply out.
  await settle(2, (request) => request.answer(['of 6']));
  expect(result.current.data).toBeUndefined();
});

test('loads the data again only if an argument changes, and never shows the data for an earlier argument', async () => {
  const { result, rerender } = read();
  // Equal arguments keep the memoized controls, so this render sends nothing. Only the change to 2
  // does.
  rerender(1);
  rerender(2);
  expect(requests.map(({ productId }) => productId)).toEqual([1, 2]);
  await settle(0, (request) => request.answer(['of 1']));
  expect(result.current.data).toBeUndefined();
  await settle(1, (request) => request.answer(['of 2']));
  expect(result.current.data).toEqual(['of 2']);
});

test('retries until the data has loaded or the screen closes, while "Try again" stays visible', async () => {
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  const fail = (number: number) => settle(number, (request) => request.fail({ status: 503 }));
  const { result, unmount } = read();
  await fail(0);
  await pass(2);
  expect(requests).toHaveLength(2);
  // Automatic retries call `load` directly instead of `reload`, so `isLoading` stays false and the
  // problem stays visible.
  expect(result.current).toMatchObject({ problem: expect.anything(), isLoading: false });
  await fail(1);
  // After the second failure the wait is 4 seconds: nothing is sent after 3.9, and the remaining
  // 0.1 triggers request 2.
  await pass(3.9);
  expect(requests).toHaveLength(2);
  await pass(0.1);
  await settle(2, (request) => request.answer(['there']));
  expect(result.current).toMatchObject({ data: ['there'], problem: undefined });
  await pass(120);
  expect(requests).toHaveLength(3);

  act(() => void result.current.reload());
  await fail(3);
  // The failure of request 3 has made a retry due. Unmounting must cancel it, so the count stays
  // at 4.
  unmount();
  await pass(120);
  expect(requests).toHaveLength(4);
});
