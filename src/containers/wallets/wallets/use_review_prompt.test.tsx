import { act, renderHook } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { createRef, type PropsWithChildren } from 'react';
import { Alert, type View } from 'react-native';
import { useDialog } from '@/components/overlays/use_dialog';
import type { AppStore } from '@/stores/app_store';
import { StoresProvider } from '@/stores/context';
import { UserStore } from '@/stores/user_store';
import { offerReview, useReviewPrompt } from './use_review_prompt';

jest.mock('expo-store-review', () => ({ isAvailableAsync: async () => true }));
const alertSpy = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
beforeEach(() => jest.clearAllMocks());

const createStores = () => {
  const userStore = new UserStore({} as ConstructorParameters<typeof UserStore>[0]);
  return { authStore: { isAuthorized: true }, userStore } as AppStore;
};

test.each([
  ['only once if it was never shown before', '', 1],
  ['only once if it was last shown 30 days ago', dayjs().subtract(30, 'day').format(), 1],
  [
    'not at all if it was shown less than 30 days ago',
    dayjs().subtract(30, 'day').add(1, 'hour').format(),
    0,
  ],
])('shows the review prompt %s, even if the app requests it twice at once', async (_, shownAt, times) => {
  const appStore = createStores();
  appStore.userStore.setReviewModalWasShown(shownAt);
  await Promise.all([offerReview(appStore), offerReview(appStore)]);
  expect(alertSpy).toHaveBeenCalledTimes(times);
});

test.each([
  ['shows the review prompt even if the user has left the wallets tab', true, false, 1],
  ['shows no review prompt after the user has signed out', false, false, 0],
  ['shows no review prompt over a sheet, in which the user may be searching for an asset', true, true, 0],
])('%s', async (_, isAuthorized, isSheetOpen, times) => {
  jest.useFakeTimers();
  const appStore = createStores();
  const wrapper = ({ children }: PropsWithChildren) => (
    <StoresProvider appStore={appStore}>{children}</StoresProvider>
  );
  renderHook(() => useDialog(createRef<View>(), isSheetOpen, () => undefined));
  const { unmount } = renderHook(() => useReviewPrompt(12), { wrapper });
  unmount();
  Object.assign(appStore.authStore, { isAuthorized });
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(alertSpy).toHaveBeenCalledTimes(times);
});
