import { useEffect } from 'react';
import { useReading } from '@/listeners/use_reading';
import { RestApiService } from '@/services/rest_api_service';

const readRate = async () => (await RestApiService.publicApi.publicGetExchangeRates('USD', 'CAD'))?.data.rate;

const PAUSE_MS = 5000;

/** How many Canadian dollars one US dollar buys, to preview with; asked for until it is there. */
export function useRate() {
  const { data, isLoading, reload } = useReading(readRate);
  const isMissing = !data && !isLoading;
  useEffect(() => {
    if (!isMissing) return;
    const timer = setTimeout(reload, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isMissing, reload]);
  return data || undefined;
}
