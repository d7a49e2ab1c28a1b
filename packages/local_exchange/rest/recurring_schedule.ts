import type { RecurringInterval } from '@/api/records/recurring_purchases';

const DAY = 86_400_000;
const WEEK = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];
const canadianWeekday = new Intl.DateTimeFormat('en-CA', { timeZone: 'America/Toronto', weekday: 'short' });

/** The latest moment after `since`, up to now, at which a purchase falls due. */
export function lastDue(interval: RecurringInterval, since: number, now: number): number | undefined {
  for (let midnight = now - (now % DAY); midnight + DAY > since; midnight -= DAY) {
    const time = midnight + interval.time * 60_000;
    if (time > since && time <= now && isDay(interval, new Date(time))) return time;
  }
  return undefined;
}

/** Weekdays are those of Canada, days of the month those of UTC; a month without the chosen day uses its last one. */
function isDay({ type, period = 1 }: RecurringInterval, time: Date): boolean {
  if (type === 'DAILY') return true;
  if (type === 'WEEKLY') return canadianWeekday.format(time).startsWith(WEEK[period - 1] ?? '?');
  const lastDay = new Date(Date.UTC(time.getUTCFullYear(), time.getUTCMonth() + 1, 0)).getUTCDate();
  return time.getUTCDate() === Math.min(period, lastDay);
}
