import { useMemo } from 'react';
import { getAccountStanding } from '@/actions/gates/account_standing';
import type { UserProfile } from '@/api/records/user';

/** Judged once per record, so that nothing vanishes from under a person's fingers when a year is over. */
export const useAccountStanding = (user: UserProfile | null) =>
  useMemo(() => getAccountStanding(user), [user]);
