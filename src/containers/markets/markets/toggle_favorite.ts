import type { MarketRow } from '@/services/market_row';
import { TradingManager } from '@/services/trading_manager';
import type { AppStore } from '@/stores/app_store';
import { changeUser, marked } from './change_user';

/** Makes a market a favourite, or no longer one. When the back end refuses, everything stays as it was. */
export async function toggleFavorite(appStore: AppStore, { instrumentId, isFavorite }: MarketRow) {
  const { marketStore, userStore } = appStore;
  if (!userStore.userData) return;
  const favoriteInstruments = marked(userStore.userData.favoriteInstruments, instrumentId, !isFavorite);
  try {
    await changeUser(appStore, { favoriteInstruments });
  } catch {
    return;
  }
  const markets = marketStore.marketsMobile;
  marketStore.setMarketsMobile(TradingManager.getMarketsFromInitial(markets, favoriteInstruments));
}
