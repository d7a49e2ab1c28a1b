import { useMemo } from 'react';
import { getAccountStanding } from '@/actions/gates/account_standing';
import type { UserProfile } from '@/api/records/user';

/**
 * Calculates the standing only once per user record. Otherwise, the tabs could disappear while the user is pressing one,
 * because the yearly review has just become due.
 */
export const useAccountStanding = (user: UserProfile | null) =>
  useMemo(() => getAccountStanding(user), [user]);
