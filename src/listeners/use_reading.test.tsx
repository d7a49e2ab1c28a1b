/*
 * Tests `useReading` with requests that are answered or failed by hand, addressed by their index
 * in `requests`. Request 0 is sent at mount, and each `reload` or change of account adds the next
 * one. The store is shared between tests, so each starts again with account 5 signed in.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
import { useReading } from './use_reading';

type Request = { accountId: number; answer: (list: string[]) => void; fail: (failure: object) => void };

let requests: Request[] = [];
const ask = (accountId: number) =>
  new Promise<string[]>((answer, fail) => requests.push({ accountId, answer, fail }));
const settle = (number: number, how: (request: Request) => void) =>
  act(async () => how(requests[number] as Request));

beforeEach(() => {
  requests = [];
  appStore.userStore.setAccountId(5);
  appStore.authStore.setIsAuthorized(true);
});

const wrapper = ({ children }: PropsWithChildren) => (
  <StoresProvider appStore={appStore}>{children}</StoresProvider>
);
/**
 * The function is passed as a prop, so rendering again with the same `ask` leaves the account as
 * the only possible reason for a new request.
 */
const read = () => renderHook((question: typeof ask) => useReading(question), { wrapper, initialProps: ask });

test('an earlier reply counts until a later one has come, and a failure takes nothing away', async () => {
  const { result } = read();
  expect(result.current.isLoading).toBe(true);
  act(() => void result.current.reload());
  act(() => void result.current.reload());
  await settle(2, (request) => request.fail({ status: 400, data: { message: 'Closed for lunch' } }));
  expect(result.current).toMatchObject({ problem: 'Closed for lunch', isLoading: false });
  // A failure delivers no data, so request 1 still counts although request 2 was sent later. Once
  // it is accepted, the older request 0 is dropped.
  await settle(1, (request) => request.answer(['new']));
  await settle(0, (request) => request.answer(['old']));
  expect(result.current).toMatchObject({ data: ['new'], problem: undefined });

  act(() => void result.current.reload());
  act(() => result.current.setData([]));
  // This request was pending when `setData` ran, so its reply must not replace the empty list.
  await settle(3, (request) => request.answer(['deleted since']));
  expect(result.current.data).toEqual([]);
});

test("nothing of one account is shown as another's, nor read for nobody", async () => {
  const { result, rerender } = read();
  await settle(0, (request) => request.answer(['of 5']));
  act(() => void result.current.reload());

  act(() => appStore.userStore.setAccountId(6));
  rerender(ask);
  expect(result.current.data).toBeUndefined();
  await settle(1, (request) => request.answer(['of 5']));
  expect(result.current.data).toBeUndefined();
  // Requests 0 and 1 were for account 5. The new account triggers request 2 without a call to
  // `reload`.
  expect(requests[2]?.accountId).toBe(6);

  act(() => appStore.authStore.setIsAuthorized(false));
  // The sign-out happens while request 2 is pending, so the account is checked again after the
  // reply, not just before sending.
  await settle(2, (request) => request.answer(['of 6']));
  expect(result.current.data).toBeUndefined();
});
