import { reloadAppAsync } from 'expo';

const DEFAULT_DELAY = 2000;

/** Restarts the app after `delay` ms, or after two seconds if `delay` is 0 or missing. */
export const restart = (delay?: number) => setTimeout(() => reloadAppAsync(), delay || DEFAULT_DELAY);
