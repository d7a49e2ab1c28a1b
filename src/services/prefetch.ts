import { UNCHANGED_RESPONSE } from '@/api/http_client';
import { MAIN_CONFIG } from '@/config/main_config';
import type { WebConfig } from '@/config/web_config';
import { remoteFlags } from '@/platform/remote_flags';
import { storage } from '@/platform/storage';
import { fetchMarkets } from './fetch_markets';
import { FLAGS_MAX_AGE } from './maintenance';
import { RestApiService } from './rest_api_service';
import { loadWebConfig } from './web_config_loader';

/** Time in ms after which a prefetched result is too old to be used. */
const MAX_AGE = 10_000;

/**
 * Returns functions for sending a request before its result is needed. After `prefetch`, the first call of `get`
 * returns the prefetched result. All other calls of `get` send the request again.
 */
export function prefetchable<Result>(request: () => Promise<Result>) {
  let prefetched: { result: Promise<Result>; startedAt: number } | undefined;
  return {
    prefetch() {
      const result = request();
      prefetched = { result, startedAt: Date.now() };
      result.catch(() => {
        if (prefetched?.result === result) prefetched = undefined;
      });
    },
    get(): Promise<Result> {
      const { result, startedAt = 0 } = prefetched ?? {};
      prefetched = undefined;
      return result && Date.now() - startedAt < MAX_AGE ? result : request();
    },
  };
}

const fetchConfig = async (hash?: string) => {
  // Fetch the response unchanged, because the hash of the configuration is calculated from the original text.
  const reply = await RestApiService.publicApi.publicGetWebConfig(hash, UNCHANGED_RESPONSE);
  if (!reply) throw new Error('The back end sent no web configuration');
  return reply.data as WebConfig;
};

/**
 * Postpones a task until the first screen is visible. Otherwise, calculating the hash of the configuration would delay
 * that screen on slow phones.
 */
const defer = (work: () => Promise<void>) => setTimeout(work, 3000);

export const webConfig = prefetchable(() => loadWebConfig({ storage, fetchConfig, defer }));
export const markets = prefetchable(fetchMarkets);

/** Requests the data that every start needs, while the code of the first screen is still loading. */
export function prefetchStartupData() {
  remoteFlags.configure(`${MAIN_CONFIG.API_URL}v1/remote-config`);
  if (!MAIN_CONFIG.API_URL) return;
  webConfig.prefetch();
  markets.prefetch();
  void remoteFlags.refresh(FLAGS_MAX_AGE);
}
