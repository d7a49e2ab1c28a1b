import { RestApiService } from '@/services/rest_api_service';
import { withRetries } from '../retry';

export const loadExchangeRates = withRetries({
  request: async () => {
    const reply = await RestApiService.publicApi.publicGetFiatExchangeRates('CAD');
    if (!reply) throw new TypeError('The response has no exchange rates');
    return reply.data;
  },
  apply: ({ utilsStore }, rates) => utilsStore.setExchangeRates(rates),
  lifetime: 'app',
});
