import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';

export async function loadExchangeRates({ utilsStore }: AppStore) {
  const reply = await RestApiService.publicApi.publicGetFiatExchangeRates('CAD');
  if (reply) utilsStore.setExchangeRates(reply.data);
}
