import { deposit } from './deposit';
import type { Journey } from './journey';
import { order } from './order';
import { review } from './review';
import { signInWithBiometrics } from './sign_in_with_biometrics';
import { stake } from './stake';
import { startSideways } from './start_sideways';
import { verify } from './verify';
import { withdraw } from './withdraw';

export const JOURNEYS: Record<string, Journey> = {
  signInWithBiometrics,
  startSideways,
  order,
  withdraw,
  deposit,
  stake,
  verify,
  review,
};
