import dayjs from 'dayjs';
import type { UserProfile } from '@/api/records/user';
import type { TextKey } from '@/translations';

/** Why the number can't be changed now; the empty text when it can. A date that can't be read locks it, too. */
export function phoneLock(user: UserProfile, is2FAEnabled: boolean): TextKey | '' {
  const { lastPhoneChangeDate, lastEmailChangeDate } = user;
  if (!is2FAEnabled) return 'personal_information:phone_needs_2fa';
  return [lastPhoneChangeDate, lastEmailChangeDate].every(isOverADayAgo)
    ? ''
    : 'personal_information:phone_changed_lately';
}

const isOverADayAgo = (date?: string) => !date || dayjs(date).add(1, 'day').isBefore(dayjs());
