import { STORAGE_CONFIG } from '@/config/keys';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { WebConfig } from '@/config/web_config';
import { configHash } from '@/utils/config_hash';
import { Logger } from './logger';

type Outside = {
  storage: { get(key: string): Promise<string | null>; set(key: string, value: string): Promise<void> };
  /** With the hash of a configuration that is still current the reply is an empty object. */
  fetchConfig(hash?: string): Promise<WebConfig>;
};

/** "maintenance": the exchange was closed when last asked. "unreachable": nothing to work with; try again. */
export type LoadResult = 'ready' | 'maintenance' | 'unreachable';

const { CONFIGS, ORIGINAL_HASH_CONFIGS, IS_UNDER_MAINTENANCE } = STORAGE_CONFIG;

/** Brings the exchange's products and instruments into the app, from the back end or from the last start. */
export async function loadWebConfig({ storage, fetchConfig }: Outside): Promise<LoadResult> {
  const read = (key: string) => storage.get(key).catch(() => null);
  if ((await read(IS_UNDER_MAINTENANCE)) === 'true') return 'maintenance';
  const stored = parse(await read(CONFIGS));
  const hash = await read(ORIGINAL_HASH_CONFIGS);

  try {
    if (stored && hash && isEmpty(await fetchConfig(hash))) return apply(stored);
    const fresh = await fetchConfig();
    if (!isUsable(fresh)) throw new Error('The web configuration names no products or no instruments');
    const freshHash = configHash(fresh);
    apply(fresh);
    // The hash comes last: it must never vouch for a configuration that was not stored.
    await storage
      .set(CONFIGS, JSON.stringify(fresh))
      .then(() => storage.set(ORIGINAL_HASH_CONFIGS, freshHash))
      .catch((error) => Logger.error('The web configuration was not stored', error));
    return 'ready';
  } catch (error) {
    Logger.error('The web configuration was not loaded', error);
    return stored && hash ? apply(stored) : 'unreachable';
  }
}

function apply(config: WebConfig): LoadResult {
  QOVA_CONFIG.setInstruments(config.instruments);
  QOVA_CONFIG.setProducts(config.products);
  QOVA_CONFIG.setWithdrawRequire2FA(config.withdrawRequire2FA ?? false);
  QOVA_CONFIG.setIsGiftsAvailable(config.showGiftButton ?? false);
  return 'ready';
}

const isEmpty = (config: object) => Object.keys(config).length === 0;

const isUsable = (config?: Partial<WebConfig> | null) =>
  Array.isArray(config?.instruments) && Array.isArray(config.products);

function parse(text: string | null): WebConfig | null {
  try {
    const config = JSON.parse(text ?? 'null');
    return isUsable(config) ? config : null;
  } catch {
    return null;
  }
}
