import dayjs from 'dayjs';
import type { UserProfile } from '@/api/records/user';
import type { TextKey } from '@/translations';

/** An edited number, without the blanks of a pasted one. Nothing when it is refused: it ends in neither a digit nor its "+". */
export function phoneTyped(text: string): string | undefined {
  const number = text.replace(/\s/g, '');
  return number === '+' || /\d$/.test(number) ? number : undefined;
}

/** Why the number can't be changed now; the empty text when it can. A date that can't be read locks it, too. */
export function phoneLock(user: UserProfile, is2FAEnabled: boolean): TextKey | '' {
  const { lastPhoneChangeDate, lastEmailChangeDate } = user;
  if (!is2FAEnabled) return 'personal_information:phone_needs_2fa';
  return [lastPhoneChangeDate, lastEmailChangeDate].every(isOverADayAgo)
    ? ''
    : 'personal_information:phone_changed_lately';
}

const isOverADayAgo = (date?: string) => !date || dayjs(date).add(1, 'day').isBefore(dayjs());
