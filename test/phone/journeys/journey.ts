import type { Exchange } from 'local_exchange/server';
import type { Environment } from '../device/environment';
import type { PhoneUser } from '../user/user';

/** A user journey: steps of a user from start to goal. Rejects if the user can't complete them. */
export type Journey = (context: {
  exchange: Exchange;
  environment: Environment;
  isIOS: boolean;
  /** Starts the app. Ends the running app first, if there is one. */
  start: () => Promise<PhoneUser>;
}) => Promise<void>;
