import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import type { ProductConfig } from '@/config/web_config';
import { useReloadOnFocus } from '@/listeners/use_reload_on_focus';
import { useWalletRecord } from '@/listeners/use_wallet_record';
import { findMainInstrument, priceInCad } from '@/services/trading/price_in_cad';
import { useStores } from '@/stores/context';
import type { UserStore } from '@/stores/user_store';

/** Changes whenever money of a product comes or goes. */
export function holdingOf({ accountPositions }: UserStore, productId: number): string {
  const position = accountPositions.find((held) => held.ProductId === productId);
  return `${position?.Amount} ${position?.Hold}`;
}

/**
 * One product's wallet as it stands: read anew whenever the page comes to the front, and when the engine tells of
 * another amount meanwhile. The page must be an observer.
 */
export function useWallet({ productId }: ProductConfig) {
  const { marketStore, userStore, utilsStore } = useStores();
  const { accountId, getAccountPosition } = userStore;
  const { data, problem, isLoading, reload } = useWalletRecord(productId);

  const refresh = useCallback(() => {
    getAccountPosition(accountId);
    return reload();
  }, [getAccountPosition, accountId, reload]);

  useFocusEffect(useCallback(() => getAccountPosition(accountId), [getAccountPosition, accountId]));
  useReloadOnFocus(reload, holdingOf(userStore, productId));

  return {
    wallet: data,
    problem,
    isLoading,
    refresh,
    instrument: findMainInstrument(productId),
    price: priceInCad(productId, marketStore.marketsMobile, utilsStore.exchangeRates),
  };
}
