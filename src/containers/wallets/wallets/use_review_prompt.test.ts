import dayjs from 'dayjs';
import { Alert } from 'react-native';
import type { AppStore } from '@/stores/app_store';
import { UserStore } from '@/stores/user_store';
import { offerReview } from './use_review_prompt';

jest.mock('expo-store-review', () => ({ isAvailableAsync: async () => true }));
const alertSpy = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
beforeEach(() => jest.clearAllMocks());

test.each([
  ['only once if it was never shown before', '', 1],
  ['only once if it was last shown 30 days ago', dayjs().subtract(30, 'day').format(), 1],
  [
    'not at all if it was shown less than 30 days ago',
    dayjs().subtract(30, 'day').add(1, 'hour').format(),
    0,
  ],
])('shows the review prompt %s, even if the app requests it twice at once', async (_, shownAt, times) => {
  const userStore = new UserStore({} as ConstructorParameters<typeof UserStore>[0]);
  userStore.setReviewModalWasShown(shownAt);
  const appStore = { authStore: { isAuthorized: true }, userStore } as AppStore;
  await Promise.all([offerReview(appStore), offerReview(appStore)]);
  expect(alertSpy).toHaveBeenCalledTimes(times);
});
