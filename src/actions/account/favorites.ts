import { isReplyLost } from '@/services/failure_text';
import type { MarketRow } from '@/services/market_row';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { NotificationType } from '@/stores/notification';
import { createSessionCheck } from '../create_session_check';

type List = 'favoriteInstruments' | 'favoriteProducts';

/**
 * Adds a market to the favourites, or removes it. The app shows the change at once, and reverts the change if it can't
 * be saved.
 */
export const toggleFavorite = (
  appStore: AppStore,
  { instrumentId, isFavorite }: Pick<MarketRow, 'instrumentId' | 'isFavorite'>,
) => setFavorite(appStore, 'favoriteInstruments', instrumentId, !isFavorite);

/** Like `toggleFavorite`, but for a wallet instead of a market. */
export const toggleFavoriteProduct = (appStore: AppStore, productId: number) =>
  setFavorite(
    appStore,
    'favoriteProducts',
    productId,
    !appStore.userStore.userData?.favoriteProducts.includes(productId),
  );

/**
 * Lists of favourites that are being saved. Each key contains the number of the current sign-in. Otherwise, a new
 * user's changes would wait for the previous user's request.
 */
const pendingLists = new Map<string, number[]>();

async function setFavorite(appStore: AppStore, list: List, id: number, isFavorite: boolean): Promise<void> {
  const { authStore, userStore } = appStore;
  if (!userStore.userData) return;
  const saved = userStore.userData[list];
  const key = `${list} ${authStore.signIns}`;
  const isSaving = pendingLists.has(key);
  const others = (pendingLists.get(key) ?? saved).filter((one) => one !== id);
  const ids = isFavorite ? [...others, id] : others;
  pendingLists.set(key, ids);
  userStore.changeUserData({ [list]: ids });
  // The previous change to the list is still being saved. When its request ends, `save` sends the latest list.
  if (isSaving) return;
  await save(appStore, list, key, saved);
  pendingLists.delete(key);
}

/** Sends the list of favourites. If the user changes the list during the request, sends the latest list again. */
async function save(appStore: AppStore, list: List, key: string, before: number[]) {
  const isSameSession = createSessionCheck(appStore);
  let saved = before;
  for (let ids = pendingLists.get(key); ids && ids !== saved; ids = pendingLists.get(key)) {
    const isSaved = await saveList(list, ids);
    if (!isSameSession()) return;
    if (isSaved) saved = ids;
    else if (ids === pendingLists.get(key)) {
      const messageKey = 'markets:favourites_not_saved';
      appStore.utilsStore.setTopNotification({ type: NotificationType.unsuccessful, messageKey });
      pendingLists.set(key, saved);
    }
    appStore.userStore.changeUserData({ [list]: pendingLists.get(key) ?? saved });
  }
}

/** Returns true if the back end has saved the list of favourites. After a lost response, checks the user record. */
async function saveList(list: List, ids: number[]): Promise<boolean> {
  const { userApi } = RestApiService;
  try {
    await userApi.userUpdateUserInfo({ [list]: ids });
    return true;
  } catch (failure) {
    if (!isReplyLost(failure)) return false;
    const record = await userApi.userGetUserAndVerificationTicket().catch(() => undefined);
    const savedIds = new Set(record?.data?.[list]);
    return Boolean(record?.data) && savedIds.size === ids.length && ids.every((id) => savedIds.has(id));
  }
}
