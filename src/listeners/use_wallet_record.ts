/*
 * Requests wallet records for one account and product, parses them, and hands the matching record
 * to `useAccountData`.
 */
import { MAIN_CONFIG } from '@/config/main_config';
import { parseList } from '@/services/parse_list';
import { parseWalletRow } from '@/services/portfolio_records';
import { RestApiService } from '@/services/rest_api_service';
import { useAccountData } from './use_account_data';

async function fetchWallet(accountId: number, productId: number) {
  const { portfolioApi } = RestApiService;
  const reply = await portfolioApi.portfolioGetMobileInfo(accountId, MAIN_CONFIG.BASE_FIAT_ID, productId);
  // Gives undefined if no parsed row has this product id. If several rows have it, the first one
  // counts.
  return parseList(reply?.data, parseWalletRow).find((row) => row.productId === productId);
}

/** Loads the account's balance of one product, and how its value has changed. */
export const useWalletRecord = (productId: number) => useAccountData(fetchWallet, productId);
