import dayjs from 'dayjs';
import { Alert } from 'react-native';
import type { AppStore } from '@/stores/app_store';
import { UserStore } from '@/stores/user_store';
import { offerReview } from './use_review_prompt';

jest.mock('expo-store-review', () => ({ isAvailableAsync: async () => true }));
const asked = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
beforeEach(() => jest.clearAllMocks());

test.each([
  ['never before', '', 1],
  ['30 days ago', dayjs().subtract(30, 'day').format(), 1],
  ['almost 30 days ago', dayjs().subtract(30, 'day').add(1, 'hour').format(), 0],
])('whoever was asked %s is asked at most once, however many checks wait', async (_, shownAt, times) => {
  const userStore = new UserStore({} as ConstructorParameters<typeof UserStore>[0]);
  userStore.setReviewModalWasShown(shownAt);
  const appStore = { authStore: { isAuthorized: true }, userStore } as AppStore;
  await Promise.all([offerReview(appStore), offerReview(appStore)]);
  expect(asked).toHaveBeenCalledTimes(times);
});
