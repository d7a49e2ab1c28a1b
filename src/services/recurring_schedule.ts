import { RecurringPurchasesIntervalType as Type } from '@/api/enums/recurring_purchases';
import type { RecurringInterval } from '@/api/records/recurring_purchases';

/** When purchases repeat, by a person's own clock and calendar. */
export type LocalSchedule = {
  type: Type;
  /** Minutes after midnight. */
  time: number;
  /** 1 is Monday. It is kept as it stands: the exchange buys by Canadian weekdays. */
  weekday?: number;
  /** Of the month. */
  day?: number;
};

/** The present, and by how many minutes the time zone is ahead of UTC at a moment. */
type Clock = { now: number; offset: (moment: number) => number };

// Moments are minutes since 1970. A `local` one is what clocks in the time zone show.
const DAY = 24 * 60;

const phoneClock = (): Clock => ({
  now: Math.floor(Date.now() / 60_000),
  offset: (moment) => -new Date(moment * 60_000).getTimezoneOffset(),
});

const dateOf = (moment: number) => Math.floor(moment / DAY);
const dayOfMonth = (moment: number) => new Date(moment * 60_000).getUTCDate();
/** 1970 began on a Thursday. */
const weekdayOf = (moment: number) => ((dateOf(moment) + 3) % 7) + 1;
const toLocal = (moment: number, { offset }: Clock) => moment + offset(moment);
const fromLocal = (local: number, { offset }: Clock) => local - offset(local - offset(local));

/** The next of the moments, one for each day from today on, that fits. Some days come every other month only. */
function nextOf(momentAfter: (days: number) => number, fits: (moment: number) => boolean, { now }: Clock) {
  for (let days = 0; days < 100; days++) {
    const moment = momentAfter(days);
    if (moment > now && fits(moment)) return moment;
  }
  return undefined;
}

/** A Canadian evening is the next day in UTC. That of the 31st is stored as the 1st, and back, in every month. */
function storedDay(moment: number, clock: Clock): number {
  const local = toLocal(moment, clock);
  const day = dayOfMonth(local) + dateOf(moment) - dateOf(local);
  return day === 32 ? 1 : day || 31;
}

/** By the person's own calendar. */
function isDue(moment: number, { type, weekday, day }: Omit<LocalSchedule, 'time'>, clock: Clock) {
  const local = toLocal(moment, clock);
  if (type === Type.Monthly) return dayOfMonth(local) === day;
  return type === Type.Daily || !weekday || weekdayOf(local) === weekday;
}

/** As the exchange stores it. The time is that of the next purchase: until then clocks may change. */
export function toInterval(schedule: LocalSchedule, clock = phoneClock()): RecurringInterval {
  const { type, time, weekday } = schedule;
  const today = dateOf(toLocal(clock.now, clock));
  const momentAfter = (days: number) => fromLocal((today + days) * DAY + time, clock);
  const next = nextOf(momentAfter, (moment) => isDue(moment, schedule, clock), clock) ?? momentAfter(0);
  const period = type === Type.Monthly ? storedDay(next, clock) : weekday;
  return { type, time: next % DAY, ...(period && { period }) };
}

/** What the exchange has stored, worked out the same way. */
export function toSchedule({ type, time, period }: RecurringInterval, clock = phoneClock()): LocalSchedule {
  const momentAfter = (days: number) => (dateOf(clock.now) + days) * DAY + time;
  if (type !== Type.Monthly) {
    const weekday = period || undefined;
    const next = nextOf(momentAfter, (moment) => isDue(moment, { type, weekday }, clock), clock);
    return { type, time: toLocal(next ?? momentAfter(0), clock) % DAY, weekday };
  }
  const localDay = (moment: number) => dayOfMonth(toLocal(moment, clock));
  const isStored = (moment: number) => storedDay(moment, clock) === period;
  // a short month ends before the stored day, and there the hour before midnight would pass for the one after it
  const full = nextOf(momentAfter, (moment) => dayOfMonth(moment) === period, clock);
  const first = nextOf(momentAfter, isStored, clock);
  const isShort = first && full && dayOfMonth(first) !== period && localDay(first) !== localDay(full);
  const next = isShort ? full : first;
  const local = toLocal(next ?? momentAfter(0), clock);
  return { type, time: local % DAY, day: next && dayOfMonth(local) };
}
