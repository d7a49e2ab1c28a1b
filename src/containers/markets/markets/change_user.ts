import type { UserUpdateUserInfoRequest } from '@/api/records/user';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';

/** Changes the person's record at the back end and, once that is done, here. Rejects when it was not. */
export async function changeUser({ userStore, utilsStore }: AppStore, change: UserUpdateUserInfoRequest) {
  const userId = userStore.userData?.userId;
  utilsStore.setIsLoaderVisible(true);
  try {
    await RestApiService.userApi.userUpdateUserInfo(change);
    const user = userStore.userData;
    if (user && user.userId === userId) userStore.setUserData({ ...user, ...change });
  } finally {
    utilsStore.setIsLoaderVisible(false);
  }
}

/** The ids with or without the one; an id stands in the list once. */
export const marked = (ids: readonly number[], id: number, isFavorite: boolean): number[] => {
  const others = ids.filter((other) => other !== id);
  return isFavorite ? [...others, id] : others;
};
