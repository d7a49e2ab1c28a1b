import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';

/** Nobody waits for these. It never rejects: the last rates stay, and the next connection asks again. */
export async function loadExchangeRates({ utilsStore }: AppStore) {
  const reply = await RestApiService.publicApi.publicGetFiatExchangeRates('CAD').catch(() => undefined);
  if (reply) utilsStore.setExchangeRates(reply.data);
}
