import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import type { ProductConfig } from '@/config/web_config';
import { useReloadOnFocus } from '@/listeners/use_reload_on_focus';
import { useWalletRecord } from '@/listeners/use_wallet_record';
import { findMainInstrument } from '@/services/trading/price_in_cad';
import { useStores } from '@/stores/context';
import type { UserStore } from '@/stores/user_store';

/**
 * Returns a key that changes whenever the account's balance of the product changes. Effects that depend on this key
 * then run again.
 */
export function getBalanceKey({ accountPositions }: UserStore, productId: number): string {
  const position = accountPositions.find((held) => held.ProductId === productId);
  return `${position?.Amount} ${position?.Hold}`;
}

/**
 * Loads the account's wallet of one product, with its price and main market. The wallet reloads when the user returns
 * to the page and when the balance changes. The calling component must be an observer.
 */
export function useWallet({ productId }: ProductConfig) {
  const { getPriceInCad, userStore } = useStores();
  const { accountId, getAccountPosition } = userStore;
  const { data, problem, isLoading, reload } = useWalletRecord(productId);

  const refresh = useCallback(() => {
    getAccountPosition(accountId);
    return reload();
  }, [getAccountPosition, accountId, reload]);

  useFocusEffect(useCallback(() => getAccountPosition(accountId), [getAccountPosition, accountId]));
  useReloadOnFocus(reload, getBalanceKey(userStore, productId));

  return {
    wallet: data,
    problem,
    isLoading,
    refresh,
    instrument: findMainInstrument(productId),
    price: getPriceInCad(productId),
  };
}
