import { RecurringPurchasesIntervalType as Type } from '@/api/enums/recurring_purchases';
import type { RecurringInterval } from '@/api/records/recurring_purchases';

/** When a recurring purchase takes place, in the phone's time zone. */
export type LocalSchedule = {
  type: Type;
  /** Time of each purchase, in minutes after midnight. */
  time: number;
  /**
   * Weekday of a weekly purchase, from 1 for Monday. Never converted to UTC, because the exchange uses Canadian
   * weekdays.
   */
  weekday?: number;
  /** Day of the month on which a monthly purchase takes place. */
  day?: number;
};

/**
 * The current time in minutes since 1970, and a function that returns the time zone's offset from UTC in minutes at a
 * given time.
 */
type Clock = { now: number; offset: (moment: number) => number };

// In this file, a `moment` is a time in minutes since 1970. A local moment also includes the offset of the time zone.
const DAY = 24 * 60;

const phoneClock = (): Clock => ({
  now: Math.floor(Date.now() / 60_000),
  offset: (moment) => -new Date(moment * 60_000).getTimezoneOffset(),
});

const dateOf = (moment: number) => Math.floor(moment / DAY);
const dayOfMonth = (moment: number) => new Date(moment * 60_000).getUTCDate();
/** Returns the weekday, from 1 for Monday. Adds 3 because day 0, which is 1 January 1970, was a Thursday. */
const weekdayOf = (moment: number) => ((dateOf(moment) + 3) % 7) + 1;
const toLocal = (moment: number, { offset }: Clock) => moment + offset(moment);
const fromLocal = (local: number, { offset }: Clock) => local - offset(local - offset(local));

/**
 * Returns the first moment in the next 100 days that `fits` accepts. `momentAfter(n)` is the moment to check n days
 * from today.
 */
function nextOf(momentAfter: (days: number) => number, fits: (moment: number) => boolean, { now }: Clock) {
  for (let days = 0; days < 100; days++) {
    const moment = momentAfter(days);
    if (moment > now && fits(moment)) return moment;
  }
  return undefined;
}

/**
 * Returns the day of the month, in UTC, that the exchange stores for a monthly purchase. A Canadian evening is already
 * the next day in UTC. An evening purchase on the 30th is therefore stored as the 31st, even in months with 30 days.
 */
function storedDay(moment: number, clock: Clock): number {
  const local = toLocal(moment, clock);
  const day = dayOfMonth(local) + dateOf(moment) - dateOf(local);
  return day === 32 ? 1 : day || 31;
}

/** Returns true if the schedule includes a purchase on the day of `moment`, in the phone's time zone. */
function isDue(moment: number, { type, weekday, day }: Omit<LocalSchedule, 'time'>, clock: Clock) {
  const local = toLocal(moment, clock);
  if (type === Type.Monthly) return dayOfMonth(local) === day;
  return type === Type.Daily || !weekday || weekdayOf(local) === weekday;
}

/**
 * Converts a schedule to the format of the exchange, in UTC. Uses the phone's offset from UTC at the time of the next
 * purchase, because daylight saving time may start or end before then.
 */
export function toInterval(schedule: LocalSchedule, clock = phoneClock()): RecurringInterval {
  const { type, time, weekday } = schedule;
  const today = dateOf(toLocal(clock.now, clock));
  const momentAfter = (days: number) => fromLocal((today + days) * DAY + time, clock);
  const next = nextOf(momentAfter, (moment) => isDue(moment, schedule, clock), clock) ?? momentAfter(0);
  const period = type === Type.Monthly ? storedDay(next, clock) : weekday;
  return { type, time: next % DAY, ...(period && { period }) };
}

/** Converts a stored schedule to the phone's time zone. Reverses `toInterval`. */
export function toSchedule({ type, time, period }: RecurringInterval, clock = phoneClock()): LocalSchedule {
  const momentAfter = (days: number) => (dateOf(clock.now) + days) * DAY + time;
  if (type !== Type.Monthly) {
    const weekday = period || undefined;
    const next = nextOf(momentAfter, (moment) => isDue(moment, { type, weekday }, clock), clock);
    return { type, time: toLocal(next ?? momentAfter(0), clock) % DAY, weekday };
  }
  const localDay = (moment: number) => dayOfMonth(toLocal(moment, clock));
  const isStored = (moment: number) => storedDay(moment, clock) === period;
  // The exchange stores the day and time of a monthly purchase in UTC. In Toronto, for example, 04:30 UTC on the 29th
  // is 23:30 on the 28th in winter, but 00:30 on the 29th in summer. If the next purchase is in a month without a 29th,
  // the next month with a 29th decides which of these two local times applies.
  const full = nextOf(momentAfter, (moment) => dayOfMonth(moment) === period, clock);
  const first = nextOf(momentAfter, isStored, clock);
  const isShort = first && full && dayOfMonth(first) !== period && localDay(first) !== localDay(full);
  const next = isShort ? full : first;
  const local = toLocal(next ?? momentAfter(0), clock);
  return { type, time: local % DAY, day: next && dayOfMonth(local) };
}
