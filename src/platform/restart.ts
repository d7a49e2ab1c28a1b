import { reloadAppAsync } from 'expo';

const DEFAULT_DELAY = 2000;

/** Starts the app anew after `delay` ms; without one, or with 0, after two seconds. */
export const restart = (delay?: number) => setTimeout(() => reloadAppAsync(), delay || DEFAULT_DELAY);
