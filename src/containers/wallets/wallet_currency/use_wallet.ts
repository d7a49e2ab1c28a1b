import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { MAIN_CONFIG } from '@/config/main_config';
import type { ProductConfig } from '@/config/web_config';
import { useReading } from '@/listeners/use_reading';
import { RestApiService } from '@/services/rest_api_service';
import { ownInstrument, priceInCad } from '@/services/trading/price_in_cad';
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

  const ask = useCallback(
    async (id: number) => {
      const { portfolioApi } = RestApiService;
      const reply = await portfolioApi.portfolioGetMobileInfo(id, MAIN_CONFIG.BASE_FIAT_ID, productId);
      return reply?.data.find((row) => row.productId === productId);
    },
    [productId],
  );
  const { data, problem, isLoading, reload } = useReading(ask);

  const refresh = useCallback(() => {
    getAccountPosition(accountId);
    return reload();
  }, [getAccountPosition, accountId, reload]);

  useFocusEffect(useCallback(() => getAccountPosition(accountId), [getAccountPosition, accountId]));

  const holding = holdingOf(userStore, productId);
  const isFirst = useRef(true); // that reading comes by itself
  // biome-ignore lint/correctness/useExhaustiveDependencies: money that comes or goes changes the figures
  const renew = useCallback(() => {
    if (!isFirst.current) void reload();
    isFirst.current = false;
  }, [reload, holding]);
  useFocusEffect(renew);

  return {
    wallet: data,
    problem,
    isLoading,
    refresh,
    instrument: ownInstrument(productId),
    price: priceInCad(productId, marketStore.marketsMobile, utilsStore.exchangeRates),
  };
}
