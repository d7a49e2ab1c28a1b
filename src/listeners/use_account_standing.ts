import { useMemo } from 'react';
import { getAccountStanding } from '@/actions/gates/account_standing';
import type { UserProfile } from '@/api/records/user';

/**
 * Calculates the account's standing only once per user record. If it were calculated on every render, the yearly review
 * could become due and hide the tabs while the user is pressing one.
 */
export const useAccountStanding = (user: UserProfile | null) =>
  useMemo(() => getAccountStanding(user), [user]);
