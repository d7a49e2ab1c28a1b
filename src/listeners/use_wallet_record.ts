import { useCallback } from 'react';
import { MAIN_CONFIG } from '@/config/main_config';
import { readWalletRow } from '@/services/portfolio_records';
import { readList } from '@/services/read_list';
import { RestApiService } from '@/services/rest_api_service';
import { useReading } from './use_reading';
import { useRetry } from './use_retry';

/**
 * What the account holds of one product, and how that has done; read as by `useReading`. Figures that could not be read
 * anew are asked for again: nothing shows that they are old.
 */
export function useWalletRecord(productId: number) {
  const ask = useCallback(
    async (accountId: number) => {
      const { portfolioApi } = RestApiService;
      const reply = await portfolioApi.portfolioGetMobileInfo(accountId, MAIN_CONFIG.BASE_FIAT_ID, productId);
      return readList(reply?.data, readWalletRow).find((row) => row.productId === productId);
    },
    [productId],
  );
  const reading = useReading(ask);
  const { data, problem, isLoading, reload } = reading;
  useRetry(!!data && !!problem && !isLoading, reload);
  return reading;
}
