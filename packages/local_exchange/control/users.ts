import type { UserProfile } from '@/api/records/user';
import { endAllSessions } from '../tokens';
import { getCurrentCode } from '../two_factor';
import type { World } from '../types';

function findUser({ users }: World, userName: string) {
  const user = users.find((one) => one.userName === userName);
  if (!user) throw new Error(`No user ${userName}`);
  return user;
}

export const usersControl = (world: World) => ({
  /**
   * Changes fields of the back end's record of a user, and returns the record.
   * Example: profile("emma", { dob: "1960-01-31" }).
   */
  profile: (userName: string, fields: Partial<UserProfile>) =>
    Object.assign(findUser(world, userName).profile, fields),
  /** Invalidates the user's session tokens. Open sockets stay signed in until they are closed. */
  endSessions(userName: string) {
    endAllSessions(world, findUser(world, userName));
  },
  /** Returns the user's current two-factor code. */
  code: (userName: string): string => getCurrentCode(findUser(world, userName).twoFactorSecret, world.now()),
});
