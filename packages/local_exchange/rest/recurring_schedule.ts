import type { RecurringInterval } from '@/api/records/recurring_purchases';

const DAY = 86_400_000;
const WEEK = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];
const canadianWeekday = new Intl.DateTimeFormat('en-CA', { timeZone: 'America/Toronto', weekday: 'short' });

/** Returns the latest time at which a recurring purchase was due, if it is after `since` and not after `now`. */
export function findLastDue(interval: RecurringInterval, since: number, now: number): number | undefined {
  for (let midnight = now - (now % DAY); midnight + DAY > since; midnight -= DAY) {
    const time = midnight + interval.time * 60_000;
    if (time > since && time <= now && isDueDay(interval, new Date(time))) return time;
  }
  return undefined;
}

/**
 * Returns true if a recurring purchase is due on this day. As in the real exchange, weekdays follow Canadian time, but
 * days of the month follow UTC. If the month is too short for the chosen day, the purchase is due on the month's last
 * day.
 */
function isDueDay({ type, period = 1 }: RecurringInterval, time: Date): boolean {
  if (type === 'DAILY') return true;
  if (type === 'WEEKLY') return canadianWeekday.format(time).startsWith(WEEK[period - 1] ?? '?');
  const lastDay = new Date(Date.UTC(time.getUTCFullYear(), time.getUTCMonth() + 1, 0)).getUTCDate();
  return time.getUTCDate() === Math.min(period, lastDay);
}
