import { useCallback } from 'react';
import { MAIN_CONFIG } from '@/config/main_config';
import { parseList } from '@/services/parse_list';
import { parseWalletRow } from '@/services/portfolio_records';
import { RestApiService } from '@/services/rest_api_service';
import { useAccountData } from './use_account_data';

/** Loads the account's balance of one product, and how its value has changed. */
export function useWalletRecord(productId: number) {
  const fetch = useCallback(
    async (accountId: number) => {
      const { portfolioApi } = RestApiService;
      const reply = await portfolioApi.portfolioGetMobileInfo(accountId, MAIN_CONFIG.BASE_FIAT_ID, productId);
      return parseList(reply?.data, parseWalletRow).find((row) => row.productId === productId);
    },
    [productId],
  );
  return useAccountData(fetch);
}
