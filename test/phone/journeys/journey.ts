import type { Exchange } from 'local_exchange/server';
import type { Environment } from '../device/environment';
import type { PhoneUser } from '../user/user';

/**
 * Simulates everything that a user does to reach a goal, for example to place an order. Rejects if the user can't
 * complete a step.
 */
export type Journey = (context: {
  exchange: Exchange;
  environment: Environment;
  isIOS: boolean;
  /** Starts the app. Ends the running app first, if there is one. */
  start: () => Promise<PhoneUser>;
}) => Promise<void>;
