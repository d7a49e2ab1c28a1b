import { RestApiService } from '@/services/rest_api_service';
import { withRetries } from '../retry';

export const loadExchangeRates = withRetries({
  request: () => RestApiService.publicApi.publicGetFiatExchangeRates('CAD'),
  apply: ({ utilsStore }, reply) => {
    if (reply) utilsStore.setExchangeRates(reply.data);
  },
  isPublic: true,
});
