import type { RecurringInterval } from '@/api/records/recurring_purchases';

const DAY = 86_400_000;

/** The latest moment after `since`, up to now, at which a purchase falls due. */
export function lastDue(interval: RecurringInterval, since: number, now: number): number | undefined {
  for (let midnight = now - (now % DAY); midnight + DAY > since; midnight -= DAY) {
    const time = midnight + interval.time * 60_000;
    if (time > since && time <= now && isDay(interval, new Date(midnight))) return time;
  }
  return undefined;
}

/** A month without the chosen day uses its last one. */
function isDay({ type, period = 1 }: RecurringInterval, date: Date): boolean {
  if (type === 'DAILY') return true;
  if (type === 'WEEKLY') return date.getUTCDay() === period % 7;
  const lastDay = new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + 1, 0)).getUTCDate();
  return date.getUTCDate() === Math.min(period, lastDay);
}
