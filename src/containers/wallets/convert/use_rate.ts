import { useUntilKnown } from '@/listeners/use_until_known';
import { RestApiService } from '@/services/rest_api_service';

const readRate = async () => (await RestApiService.publicApi.publicGetExchangeRates('USD', 'CAD'))?.data.rate;

/** How many Canadian dollars one US dollar buys, to preview with. */
export const useRate = () => useUntilKnown(readRate);
