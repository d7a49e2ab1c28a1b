import type { RecurringInterval } from '@/api/records/recurring_purchases';
import { type LocalSchedule, toInterval, toSchedule } from './recurring_schedule';

const clockIn = (timeZone: string, now: string) => {
  const zone = new Intl.DateTimeFormat('en', { timeZone, timeZoneName: 'longOffset' });
  const offset = (moment: number) => {
    const [, sign, hours, minutes] = /GMT(.)(\d\d):(\d\d)/.exec(zone.format(moment * 60_000)) ?? [];
    return sign ? Number(`${sign}1`) * (Number(hours) * 60 + Number(minutes)) : 0;
  };
  return { now: Date.parse(`${now}Z`) / 60_000, offset };
};

const at = (hour: number, minute = 0) => hour * 60 + minute;
const daily = (time: number): LocalSchedule => ({ type: 'DAILY', time });
const weekly = (weekday: number, time: number): LocalSchedule => ({ type: 'WEEKLY', time, weekday });
const monthly = (day: number, time: number): LocalSchedule => ({ type: 'MONTHLY', time, day });
const stored = (time: number, period?: number) => ({ time, ...(period && { period }) });

type Case = [
  what: string,
  now: string,
  chosen: LocalSchedule,
  interval: Pick<RecurringInterval, 'time' | 'period'>,
];

// clocks change on 14 March and 7 November 2027
const TORONTO: Case[] = [
  ['a morning', '2027-01-12T15:00', daily(at(9, 30)), stored(at(14, 30))],
  ['midnight', '2027-01-12T15:00', daily(0), stored(at(5))],
  ['an evening, which keeps its weekday', '2027-01-12T15:00', weekly(1, at(20)), stored(at(1), 1)],
  ['an evening before clocks go forward', '2027-03-13T15:00', daily(at(20)), stored(at(1))],
  ['the same once it is over', '2027-03-14T02:00', daily(at(20)), stored(0)],
  ['the night after they did', '2027-03-14T15:00', daily(at(1)), stored(at(5))],
  ['the night after they went back', '2027-11-07T15:00', daily(at(1)), stored(at(6))],
  ['a week later, when they have', '2027-03-12T15:00', weekly(3, at(1)), stored(at(5), 3)],
  ['a noon of the month', '2027-01-12T15:00', monthly(15, at(10)), stored(at(15), 15)],
  ['an evening of the month', '2027-01-12T15:00', monthly(15, at(20)), stored(at(1), 16)],
  ['an evening at the end of a month', '2027-01-12T15:00', monthly(31, at(20)), stored(at(1), 1)],
  ['the same, of a month that lacks it', '2027-04-12T15:00', monthly(31, at(20)), stored(0, 1)],
  ['the last day of February', '2027-02-12T15:00', monthly(28, at(20)), stored(at(1), 29)],
  [
    'just after midnight on a day that February lacks',
    '2027-02-12T15:00',
    monthly(29, 30),
    stored(at(4, 30), 29),
  ],
  ['a day that February lacks', '2027-02-12T15:00', monthly(30, at(10)), stored(at(14), 30)],
  ['the first of a month', '2027-02-12T15:00', monthly(1, at(20)), stored(at(1), 2)],
  ['a month in which clocks go forward before', '2027-03-12T15:00', monthly(20, at(20)), stored(0, 21)],
  ['the next month, after clocks went back', '2027-11-06T15:00', monthly(6, at(10)), stored(at(15), 6)],
  ['this month still', '2027-11-06T13:00', monthly(6, at(10)), stored(at(14), 6)],
];

// clocks change on 28 March and 31 October 2027
const HELSINKI: Case[] = [
  ['a night', '2027-01-12T15:00', daily(at(1)), stored(at(23))],
  ['a night, which keeps its weekday', '2027-01-12T15:00', weekly(7, at(1)), stored(at(23), 7)],
  ['the first night of a month', '2027-02-12T15:00', monthly(1, at(1)), stored(at(23), 31)],
  ['the last day of a month', '2027-02-12T15:00', monthly(31, at(10)), stored(at(7), 31)],
  ['a night after clocks went forward', '2027-03-20T15:00', monthly(30, at(2)), stored(at(23), 29)],
];

test.each([
  ...TORONTO.map((one) => ['America/Toronto', ...one] as const),
  ...HELSINKI.map((one) => ['Europe/Helsinki', ...one] as const),
])('%s: %s', (timeZone, _, now, chosen, interval) => {
  const clock = clockIn(timeZone, now);
  expect(toInterval(chosen, clock)).toEqual({ type: chosen.type, ...interval });
  expect(toSchedule({ type: chosen.type, ...interval }, clock)).toEqual(chosen);
});

test.each(['2027-02-12T15:00', '2027-04-30T15:00', '2027-07-31T15:00'])(
  'a stored 31st is the 31st, also on %s',
  (now) => {
    const noon = { type: 'MONTHLY', time: at(16), period: 31 } as const;
    expect(toSchedule(noon, clockIn('America/Toronto', now)).day).toBe(31);
  },
);
