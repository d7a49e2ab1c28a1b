import dayjs from 'dayjs';
import type { UserProfile } from '@/api/records/user';
import type { TextKey } from '@/translations';

/**
 * Returns the reason why the user can't change the phone number now, or an empty string. The user must wait for a day
 * after changing the phone number or the email address. An invalid date counts as a recent change.
 */
export function getPhoneLock(user: UserProfile, is2FAEnabled: boolean): TextKey | '' {
  const { lastPhoneChangeDate, lastEmailChangeDate } = user;
  if (!is2FAEnabled) return 'personal_information:phone_needs_2fa';
  return [lastPhoneChangeDate, lastEmailChangeDate].every(isOverADayAgo)
    ? ''
    : 'personal_information:phone_changed_lately';
}

const isOverADayAgo = (date?: string) => !date || dayjs(date).add(1, 'day').isBefore(dayjs());
