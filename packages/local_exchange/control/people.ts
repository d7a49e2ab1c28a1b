import type { UserProfile } from '@/api/records/user';
import { endSessions } from '../tokens';
import type { World } from '../types';

function userNamed({ users }: World, userName: string) {
  const user = users.find((one) => one.userName === userName);
  if (!user) throw new Error(`No user ${userName}`);
  return user;
}

export const peopleControl = (world: World) => ({
  /** Sets fields of what the back end knows of a user, and gives it: profile("emma", { dob: "1960-01-31" }). */
  profile: (userName: string, fields: Partial<UserProfile>) =>
    Object.assign(userNamed(world, userName).profile, fields),
  /** Takes no token of theirs any more; a socket that is open goes on until it is lost. */
  endSessions(userName: string) {
    endSessions(world, userNamed(world, userName));
  },
});
