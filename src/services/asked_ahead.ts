import { TO_THE_LETTER } from '@/api/http_client';
import { MAIN_CONFIG } from '@/config/main_config';
import type { WebConfig } from '@/config/web_config';
import { remoteFlags } from '@/platform/remote_flags';
import { storage } from '@/platform/storage';
import { fetchMarkets } from './fetch_markets';
import { FLAGS_MAX_AGE } from './maintenance';
import { RestApiService } from './rest_api_service';
import { loadWebConfig } from './web_config_loader';

/** An older answer tells nobody of the present. */
const FRESH_MS = 10_000;

/** A question that may be asked before anybody needs its answer. The first who does takes that; others ask anew. */
export function question<Answer>(ask: () => Promise<Answer>) {
  let asked: { answer: Promise<Answer>; at: number } | undefined;
  return {
    ahead() {
      const answer = ask();
      asked = { answer, at: Date.now() };
      answer.catch(() => {
        if (asked?.answer === answer) asked = undefined;
      });
    },
    take(): Promise<Answer> {
      const { answer, at = 0 } = asked ?? {};
      asked = undefined;
      return answer && Date.now() - at < FRESH_MS ? answer : ask();
    },
  };
}

const fetchConfig = async (hash?: string) => {
  const reply = await RestApiService.publicApi.publicGetWebConfig(hash, TO_THE_LETTER); // it is hashed
  if (!reply) throw new Error('The back end sent no web configuration');
  return reply.data as WebConfig;
};

/** Hashing takes a slow phone longer than drawing the first screen. */
const later = (work: () => Promise<void>) => setTimeout(work, 3000);

export const webConfig = question(() => loadWebConfig({ storage, fetchConfig, later }));
export const markets = question(fetchMarkets);

/** Asks for what every start waits for; meanwhile the code of the first screen runs. */
export function askAhead() {
  remoteFlags.configure(`${MAIN_CONFIG.API_URL}v1/remote-config`);
  if (!MAIN_CONFIG.API_URL) return;
  webConfig.ahead();
  markets.ahead();
  void remoteFlags.refresh(FLAGS_MAX_AGE);
}
