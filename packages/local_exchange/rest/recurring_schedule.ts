import type { RecurringInterval } from '@/api/records/recurring_purchases';

const DAY = 86_400_000;
const WEEK = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];
const canadianWeekday = new Intl.DateTimeFormat('en-CA', { timeZone: 'America/Toronto', weekday: 'short' });

/** Returns the latest time after `since` and up to now at which a purchase was due. */
export function findLastDue(interval: RecurringInterval, since: number, now: number): number | undefined {
  for (let midnight = now - (now % DAY); midnight + DAY > since; midnight -= DAY) {
    const time = midnight + interval.time * 60_000;
    if (time > since && time <= now && isDueDay(interval, new Date(time))) return time;
  }
  return undefined;
}

/**
 * Compares weekdays in Canadian time and days of the month in UTC. In a month without the chosen day, the last day
 * counts.
 */
function isDueDay({ type, period = 1 }: RecurringInterval, time: Date): boolean {
  if (type === 'DAILY') return true;
  if (type === 'WEEKLY') return canadianWeekday.format(time).startsWith(WEEK[period - 1] ?? '?');
  const lastDay = new Date(Date.UTC(time.getUTCFullYear(), time.getUTCMonth() + 1, 0)).getUTCDate();
  return time.getUTCDate() === Math.min(period, lastDay);
}
