import { getRecords } from '../records';
import { mailPasswordLink } from '../rest/auth';
import { createSecret } from '../two_factor';
import type { GatewayArea, Session, User, World } from '../types';
import { DONE } from './market_data';

/**
 * Changes to two-factor authentication that take effect after the next correct code: true turns it on, false turns it
 * off. Each socket can have one such change.
 */
const getPendingChanges = (world: World) =>
  getRecords(world, 'two-factor changes', () => new WeakMap<Session, boolean>());

/** Gateway methods for two-factor authentication and passwords. */
export const security: GatewayArea = {
  /** Returns the secret for the authenticator app. Further requests return the same secret. */
  EnableGoogle2FA: (_, session, world) => {
    const { user } = session;
    if (!user || user.twoFactorOn)
      return { result: false, errormsg: 'Two-factor authentication is on already', errorcode: 100 };
    getPendingChanges(world).set(session, true);
    return { ManualCode: user.twoFactorSecret };
  },

  Disable2FA: (_, session, world) => {
    getPendingChanges(world).set(session, false);
    return DONE;
  },

  ResetPassword: (payload, _, world) => {
    const name = payload.text('userName').toLowerCase();
    const user = world.users.find(({ userName }) => userName.toLowerCase() === name);
    if (user) mailPasswordLink(world, user);
    return DONE;
  },
};

/**
 * Turns two-factor authentication on or off if the user has requested this change on the same socket. Called after each
 * correct two-factor code.
 */
export function applyTwoFactorChange(world: World, session: Session, user: User) {
  const isOn = getPendingChanges(world).get(session);
  getPendingChanges(world).delete(session);
  if (isOn === undefined) return;
  user.twoFactorOn = isOn;
  if (!isOn) user.twoFactorSecret = createSecret(world);
}
