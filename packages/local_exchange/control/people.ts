import type { UserProfile } from '@/api/records/user';
import type { World } from '../types';

export const peopleControl = (world: World) => ({
  /** Sets fields of what the back end knows of a user: profile("emma", { dob: "1960-01-31" }). */
  profile(userName: string, fields: Partial<UserProfile>) {
    const user = world.users.find((one) => one.userName === userName);
    if (!user) throw new Error(`No user ${userName}`);
    Object.assign(user.profile, fields);
  },
});
