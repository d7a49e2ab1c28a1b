import { STORAGE_CONFIG } from '@/config/keys';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { WebConfig } from '@/config/web_config';
import { Logger } from './logger';
import { parseWebConfig } from './parse_web_config';

type Dependencies = {
  storage: { get(key: string): Promise<string | null>; set(key: string, value: string): Promise<void> };
  /** Fetches the web configuration. Returns an empty object if its hash is still the one that the app has sent. */
  fetchConfig(hash?: string): Promise<WebConfig>;
  /** Runs a task after the first screen has appeared, so that the task doesn't delay this screen. */
  defer(work: () => Promise<void>): void;
};

/** How long the first screen waits for the back end, in ms, with and without a stored configuration. */
const TIMEOUT = { withStored: 5000, without: 15_000 };

/**
 * "maintenance": the exchange was closed at the last check. "unreachable": the back end didn't respond, and no
 * configuration is stored.
 */
export type LoadResult = 'ready' | 'maintenance' | 'unreachable';

const { CONFIGS, ORIGINAL_HASH_CONFIGS, IS_UNDER_MAINTENANCE } = STORAGE_CONFIG;

/**
 * Loads the exchange's products and instruments from the back end. If that fails, uses the stored ones from the last
 * start.
 */
export async function loadWebConfig({ storage, fetchConfig, defer }: Dependencies): Promise<LoadResult> {
  const read = (key: string) => storage.get(key).catch(() => null);
  if ((await read(IS_UNDER_MAINTENANCE)) === 'true') return 'maintenance';
  const hash = await read(ORIGINAL_HASH_CONFIGS);
  const stored = hash ? parse(await read(CONFIGS)) : null;

  async function fetchFresh() {
    if (stored && hash && isEmpty(await fetchConfig(hash))) return undefined;
    const fresh = await fetchConfig();
    // Keep the original text for calculating the hash, because `parseWebConfig` changes the response.
    const text = JSON.stringify(fresh);
    const config = parseWebConfig(fresh);
    defer(() => store(storage, text)); // a response that arrives after the timeout is stored for the next start
    return config;
  }

  try {
    const fresh = await withTimeout(fetchFresh(), stored ? TIMEOUT.withStored : TIMEOUT.without);
    return apply(fresh ?? stored);
  } catch (error) {
    Logger.error('The web configuration was not loaded', error);
    return apply(stored);
  }
}

/** Settles like `work`, but rejects if that takes longer than the timeout. */
const withTimeout = <Result>(work: Promise<Result>, milliseconds: number) =>
  new Promise<Result>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('The back end did not respond in time')), milliseconds);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });

/**
 * Stores the configuration first and its hash last. If the app is closed in between, the next start fetches the
 * configuration again.
 */
async function store(storage: Dependencies['storage'], text: string) {
  try {
    const { configHash } = await import('@/utils/config_hash');
    await storage.set(CONFIGS, text);
    await storage.set(ORIGINAL_HASH_CONFIGS, configHash(JSON.parse(text)));
  } catch (error) {
    Logger.error('The web configuration was not stored', error);
  }
}

function apply(config: WebConfig | null): LoadResult {
  if (!config) return 'unreachable';
  QOVA_CONFIG.setInstruments(config.instruments);
  QOVA_CONFIG.setProducts(config.products);
  QOVA_CONFIG.setWithdrawRequire2FA(config.withdrawRequire2FA ?? false);
  QOVA_CONFIG.setIsGiftsAvailable(config.showGiftButton ?? false);
  return 'ready';
}

const isEmpty = (config: object) => Object.keys(config).length === 0;

function parse(text: string | null): WebConfig | null {
  try {
    return text ? parseWebConfig(JSON.parse(text)) : null;
  } catch {
    return null;
  }
}
