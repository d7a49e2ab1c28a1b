import type { UserUpdateUserInfoRequest } from '@/api/records/user';
import type { MarketRow } from '@/services/market_row';
import { TradingManager } from '@/services/trading_manager';
import type { AppStore } from '@/stores/app_store';
import { NotificationType } from '@/stores/notification';
import { ownSession } from '../own_session';
import { changeUser } from './change_user';

/** Makes a market a favourite, or no longer one. When that can't be saved, everything stays as it was. */
export async function toggleFavorite(
  appStore: AppStore,
  { instrumentId, isFavorite }: Pick<MarketRow, 'instrumentId' | 'isFavorite'>,
) {
  const { marketStore, userStore } = appStore;
  if (!userStore.userData) return;
  const favoriteInstruments = marked(userStore.userData.favoriteInstruments, instrumentId, !isFavorite);
  if (!(await save(appStore, { favoriteInstruments }))) return;
  const markets = marketStore.marketsMobile;
  marketStore.setMarketsMobile(TradingManager.getMarketsFromInitial(markets, favoriteInstruments));
}

/** The same for a wallet. */
export async function toggleFavoriteProduct(appStore: AppStore, productId: number): Promise<void> {
  const products = appStore.userStore.userData?.favoriteProducts ?? [];
  await save(appStore, { favoriteProducts: marked(products, productId, !products.includes(productId)) });
}

/** The ids with or without the one; an id stands in the list once. */
const marked = (ids: readonly number[], id: number, isFavorite: boolean): number[] => {
  const others = ids.filter((other) => other !== id);
  return isFavorite ? [...others, id] : others;
};

/** Whether it was saved; the person hears when it was not. */
async function save(appStore: AppStore, change: UserUpdateUserInfoRequest): Promise<boolean> {
  const lasts = ownSession(appStore);
  try {
    await changeUser(appStore, change);
    return true;
  } catch {
    const messageKey = 'markets:favourites_not_saved';
    if (lasts()) appStore.utilsStore.setTopNotification({ type: NotificationType.unsuccessful, messageKey });
    return false;
  }
}
