import { useCallback } from 'react';
import { MAIN_CONFIG } from '@/config/main_config';
import { RestApiService } from '@/services/rest_api_service';
import { useReading } from './use_reading';

/** What the account holds of one product, and how that has done; read as by `useReading`. */
export function useWalletRecord(productId: number) {
  const ask = useCallback(
    async (accountId: number) => {
      const { portfolioApi } = RestApiService;
      const reply = await portfolioApi.portfolioGetMobileInfo(accountId, MAIN_CONFIG.BASE_FIAT_ID, productId);
      return reply?.data.find((row) => row.productId === productId);
    },
    [productId],
  );
  return useReading(ask);
}
