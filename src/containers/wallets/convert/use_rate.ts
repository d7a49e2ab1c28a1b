import { useAccountData } from '@/listeners/use_account_data';
import { RestApiService } from '@/services/rest_api_service';

async function fetchRate() {
  const rate = (await RestApiService.publicApi.publicGetExchangeRates('USD', 'CAD'))?.data.rate;
  if (!rate) throw new TypeError('The response has no rate');
  return rate;
}

/**
 * Returns how many Canadian dollars one US dollar buys. Only for previews, because the actual price comes from the
 * quote.
 */
export const useRate = () => useAccountData(fetchRate).data;
