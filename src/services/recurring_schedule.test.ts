/*
 * Checks the conversion between a schedule in local time and the interval in UTC that is stored
 * for it. Each row is tested in both directions with the same clock, which is built from a time
 * zone and a fixed moment, so the results don't depend on the device. Times of day are minutes
 * after midnight, and moments are minutes since the epoch.
 */
import type { RecurringInterval } from '@/api/records/recurring_purchases';
import { type LocalSchedule, toInterval, toSchedule } from './recurring_schedule';

/**
 * Builds a clock for one time zone. `offset` returns the minutes by which local time is ahead of
 * UTC at a given moment, so it follows daylight saving time: Toronto gives -300 in January and
 * -240 in July.
 */
const clockIn = (timeZone: string, now: string) => {
  const zone = new Intl.DateTimeFormat('en', { timeZone, timeZoneName: 'longOffset' });
  const offset = (moment: number) => {
    // For GMT-05:00 the groups are "-", "05" and "00", which gives -1 * (5 * 60 + 0) = -300. An
    // offset of zero is written as plain GMT, so nothing matches and the result is 0.
    const [, sign, hours, minutes] = /GMT(.)(\d\d):(\d\d)/.exec(zone.format(moment * 60_000)) ?? [];
    return sign ? Number(`${sign}1`) * (Number(hours) * 60 + Number(minutes)) : 0;
  };
  // The cases write `now` without a zone. The added Z makes it UTC; otherwise it would be read in
  // the time zone of the machine.
  return { now: Date.parse(`${now}Z`) / 60_000, offset };
};

const at = (hour: number, minute = 0) => hour * 60 + minute;
const daily = (time: number): LocalSchedule => ({ type: 'DAILY', time });
/**
 * The weekday stays the local one when stored, even if the UTC date differs: weekday 1 at 20:00 in
 * Toronto becomes 01:00 with period 1.
 */
const weekly = (weekday: number, time: number): LocalSchedule => ({ type: 'WEEKLY', time, weekday });
/**
 * The day moves along with the UTC date: the 15th at 20:00 in Toronto in January is stored as
 * 01:00 on the 16th. In Helsinki, the 1st at 01:00 becomes 23:00 on the 31st.
 */
const monthly = (day: number, time: number): LocalSchedule => ({ type: 'MONTHLY', time, day });
/**
 * Spreading undefined adds nothing, so a daily interval consists of its time alone.
 */
const stored = (time: number, period?: number) => ({ time, ...(period && { period }) });

type Case = [
  what: string,
  now: string,
  chosen: LocalSchedule,
  interval: Pick<RecurringInterval, 'time' | 'period'>,
];

// In Toronto, daylight saving time starts on 14 March and ends on 7 November 2027.
const TORONTO: Case[] = [
  ['daily in the morning', '2027-01-12T15:00', daily(at(9, 30)), stored(at(14, 30))],
  ['daily at midnight', '2027-01-12T15:00', daily(0), stored(at(5))],
  [
    'weekly in the evening, without changing the weekday',
    '2027-01-12T15:00',
    weekly(1, at(20)),
    stored(at(1), 1),
  ],
  ['daily in the evening, a day before clocks go forward', '2027-03-13T15:00', daily(at(20)), stored(at(1))],
  [
    'daily in the evening, an hour after the last purchase before clocks go forward',
    '2027-03-14T02:00',
    daily(at(20)),
    stored(0),
  ],
  ['daily at night, after clocks went forward', '2027-03-14T15:00', daily(at(1)), stored(at(5))],
  ['daily at night, after clocks went back', '2027-11-07T15:00', daily(at(1)), stored(at(6))],
  [
    'weekly, if clocks go forward before the next purchase',
    '2027-03-12T15:00',
    weekly(3, at(1)),
    stored(at(5), 3),
  ],
  ['monthly in the morning', '2027-01-12T15:00', monthly(15, at(10)), stored(at(15), 15)],
  ['monthly in the evening', '2027-01-12T15:00', monthly(15, at(20)), stored(at(1), 16)],
  ['monthly in the evening of the 31st', '2027-01-12T15:00', monthly(31, at(20)), stored(at(1), 1)],
  [
    'monthly in the evening of the 31st, in a month with 30 days',
    '2027-04-12T15:00',
    monthly(31, at(20)),
    stored(0, 1),
  ],
  [
    'monthly in the evening of the last day of February',
    '2027-02-12T15:00',
    monthly(28, at(20)),
    stored(at(1), 29),
  ],
  [
    'monthly just after midnight, on a day that February lacks',
    '2027-02-12T15:00',
    monthly(29, 30),
    stored(at(4, 30), 29),
  ],
  ['monthly on a day that February lacks', '2027-02-12T15:00', monthly(30, at(10)), stored(at(14), 30)],
  ['monthly in the evening of the 1st', '2027-02-12T15:00', monthly(1, at(20)), stored(at(1), 2)],
  [
    'monthly, if clocks go forward before the next purchase',
    '2027-03-12T15:00',
    monthly(20, at(20)),
    stored(0, 21),
  ],
  [
    'monthly, if clocks go back before the next purchase',
    '2027-11-06T15:00',
    monthly(6, at(10)),
    stored(at(15), 6),
  ],
  [
    'monthly, if the next purchase is before clocks go back',
    '2027-11-06T13:00',
    monthly(6, at(10)),
    stored(at(14), 6),
  ],
];

// In Helsinki, daylight saving time starts on 28 March and ends on 31 October 2027.
const HELSINKI: Case[] = [
  ['daily at night', '2027-01-12T15:00', daily(at(1)), stored(at(23))],
  ['weekly at night, without changing the weekday', '2027-01-12T15:00', weekly(7, at(1)), stored(at(23), 7)],
  ['monthly in the first night of the month', '2027-02-12T15:00', monthly(1, at(1)), stored(at(23), 31)],
  ['monthly on the last day of the month', '2027-02-12T15:00', monthly(31, at(10)), stored(at(7), 31)],
  ['monthly at night, after clocks go forward', '2027-03-20T15:00', monthly(30, at(2)), stored(at(23), 29)],
];

// The time zone is put in front of each row because the title takes its two placeholders from the
// first two values.
test.each([
  ...TORONTO.map((one) => ['America/Toronto', ...one] as const),
  ...HELSINKI.map((one) => ['Europe/Helsinki', ...one] as const),
])(
  'converts the schedule of a recurring purchase from the time zone %s to UTC and back: %s',
  (timeZone, _, now, chosen, interval) => {
    const clock = clockIn(timeZone, now);
    // The offset at the next purchase counts, not the one at `now`. At 02:00 UTC on 14 March it is
    // 21:00 in Toronto, so the next 20:00 comes after the clocks went forward and is stored as 0
    // instead of 01:00.
    expect(toInterval(chosen, clock)).toEqual({ type: chosen.type, ...interval });
    expect(toSchedule({ type: chosen.type, ...interval }, clock)).toEqual(chosen);
  },
);

// 16:00 UTC is 11:00 or 12:00 in Toronto, so the date is the same in both zones. The day must stay
// 31 and not shrink to the length of the current month, such as 28 in February.
test.each(['2027-02-12T15:00', '2027-04-30T15:00', '2027-07-31T15:00'])(
  'shows a monthly purchase on the 31st as due on the 31st, even if the current date is %s',
  (now) => {
    const noon = { type: 'MONTHLY', time: at(16), period: 31 } as const;
    expect(toSchedule(noon, clockIn('America/Toronto', now)).day).toBe(31);
  },
);
