import { STORAGE_CONFIG } from '@/config/keys';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { WebConfig } from '@/config/web_config';
import { Logger } from './logger';
import { parseWebConfig } from './parse_web_config';

type Outside = {
  storage: { get(key: string): Promise<string | null>; set(key: string, value: string): Promise<void> };
  /** With the hash of a configuration that is still current the reply is an empty object. */
  fetchConfig(hash?: string): Promise<WebConfig>;
  /** Runs what the first screen need not wait for. */
  later(work: () => Promise<void>): void;
};

/** How long the first screen waits for a back end that says nothing: with something to go on with, and without. */
const PATIENCE = { withStored: 5000, without: 15_000 };

/** "maintenance": the exchange was closed when last asked. "unreachable": nothing to work with; try again. */
export type LoadResult = 'ready' | 'maintenance' | 'unreachable';

const { CONFIGS, ORIGINAL_HASH_CONFIGS, IS_UNDER_MAINTENANCE } = STORAGE_CONFIG;

/** Brings the exchange's products and instruments into the app, from the back end or from the last start. */
export async function loadWebConfig({ storage, fetchConfig, later }: Outside): Promise<LoadResult> {
  const read = (key: string) => storage.get(key).catch(() => null);
  if ((await read(IS_UNDER_MAINTENANCE)) === 'true') return 'maintenance';
  const hash = await read(ORIGINAL_HASH_CONFIGS);
  const stored = hash ? parse(await read(CONFIGS)) : null;

  async function fetchFresh() {
    if (stored && hash && isEmpty(await fetchConfig(hash))) return undefined;
    const fresh = await fetchConfig();
    const text = JSON.stringify(fresh); // as it came: the back end knows it by its hash
    const config = parseWebConfig(fresh);
    later(() => store(storage, text)); // one that comes too late for this start serves the next
    return config;
  }

  try {
    const fresh = await inTime(fetchFresh(), stored ? PATIENCE.withStored : PATIENCE.without);
    return apply(fresh ?? stored);
  } catch (error) {
    Logger.error('The web configuration was not loaded', error);
    return apply(stored);
  }
}

/** Rejects when it takes longer; what comes later is no failure of anybody's. */
const inTime = <Answer>(answer: Promise<Answer>, milliseconds: number) =>
  new Promise<Answer>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No answer came in time')), milliseconds);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });

/** The hash comes last: it must never vouch for a configuration that was not stored. */
async function store(storage: Outside['storage'], text: string) {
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
