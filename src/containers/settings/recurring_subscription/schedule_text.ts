/*
 * Turns a recurring interval into one line of text by letting `toSchedule` shift it to local time
 * and then joining the translated period, the day if there is one, and the time.
 */
import { RecurringPurchasesIntervalType as Type } from '@/api/enums/recurring_purchases';
import type { RecurringInterval } from '@/api/records/recurring_purchases';
import { toSchedule } from '@/services/recurring_schedule';
import { i18n, type TextKey } from '@/translations';

export const PERIODS: Record<Type, TextKey> = {
  [Type.Daily]: 'recurring_purchase:daily',
  [Type.Weekly]: 'recurring_purchase:weekly',
  [Type.Monthly]: 'recurring_purchase:monthly',
};

/** Weekdays, starting with Monday. */
export const WEEKDAYS: TextKey[] = [
  'recurring_purchase:weekdays.monday',
  'recurring_purchase:weekdays.tuesday',
  'recurring_purchase:weekdays.wednesday',
  'recurring_purchase:weekdays.thursday',
  'recurring_purchase:weekdays.friday',
  'recurring_purchase:weekdays.saturday',
  'recurring_purchase:weekdays.sunday',
];

/** Returns the schedule of a recurring purchase in the phone's time zone, such as "Monthly / 31st / 9:30 AM". */
export function formatSchedule(
  interval: RecurringInterval,
  clock?: Parameters<typeof toSchedule>[1],
): string {
  const { type, time, weekday, day } = toSchedule(interval, clock);
  const parts = [i18n.t(PERIODS[type] ?? '')];
  if (type === Type.Monthly && day) parts.push(formatOrdinal(day));
  // `weekday` starts at 1 for Monday, so 2 reads index 1 and gives "Tue" in English.
  if (type === Type.Weekly && weekday) parts.push(i18n.t(WEEKDAYS[weekday - 1] ?? '').slice(0, 3));
  return [...parts, formatTime(time)].join(' / ');
}

function formatOrdinal(day: number): string {
  // Days 4 to 20 take "th", which covers 11 to 13. Otherwise the last digit decides: 22 gives
  // index 1, "nd", while 30 gives index -1 and falls back to "th".
  const suffix = day > 3 && day < 21 ? undefined : ['st', 'nd', 'rd'][(day % 10) - 1];
  return `${day}${suffix ?? 'th'}`;
}

/**
 * Takes minutes since midnight. 750 gives "12:30 PM"; 5 gives hour 0, which `|| 12` turns into
 * "12:05 AM".
 */
function formatTime(time: number): string {
  if (time === 0) return '12 AM';
  const hour = Math.floor(time / 60);
  const minute = String(time % 60).padStart(2, '0');
  return `${hour % 12 || 12}:${minute} ${hour < 12 ? 'AM' : 'PM'}`;
}
