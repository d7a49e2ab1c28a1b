import type { Exchange } from 'local_exchange/server';
import type { Environment } from '../device/environment';
import type { PhoneUser } from '../user/user';

/** A user journey. Rejects if the user can't complete it. */
export type Journey = (context: {
  exchange: Exchange;
  environment: Environment;
  isIOS: boolean;
  /** Starts the app, or restarts it. */
  start: () => Promise<PhoneUser>;
}) => Promise<void>;
