import { useCallback } from 'react';
import { MAIN_CONFIG } from '@/config/main_config';
import { readWalletRow } from '@/services/portfolio_records';
import { readList } from '@/services/read_list';
import { RestApiService } from '@/services/rest_api_service';
import { useReading } from './use_reading';

/** Loads what the account holds of one product, and how its value has changed. */
export function useWalletRecord(productId: number) {
  const fetch = useCallback(
    async (accountId: number) => {
      const { portfolioApi } = RestApiService;
      const reply = await portfolioApi.portfolioGetMobileInfo(accountId, MAIN_CONFIG.BASE_FIAT_ID, productId);
      return readList(reply?.data, readWalletRow).find((row) => row.productId === productId);
    },
    [productId],
  );
  return useReading(fetch);
}
