/*
 * Checks the schedule texts against a fixed clock, so that the results don't depend on the time or
 * time zone of the machine.
 */
import type { RecurringInterval } from '@/api/records/recurring_purchases';
import { formatSchedule } from './schedule_text';

/**
 * Both values are in minutes. The offset of -300 turns 870 into 570, which is 9:30 AM, and 120
 * into 9:00 PM of the day before, so day 1 becomes the 31st.
 */
const winterInToronto = { now: Date.parse('2027-01-12T15:00Z') / 60_000, offset: () => -300 };

test.each<[RecurringInterval, string]>([
  [{ type: 'DAILY', time: 870 }, 'Daily / 9:30 AM'],
  [{ type: 'DAILY', time: 300 }, 'Daily / 12 AM'],
  [{ type: 'DAILY', time: 305, period: 3 }, 'Daily / 12:05 AM'],
  [{ type: 'DAILY', time: 1050 }, 'Daily / 12:30 PM'],
  [{ type: 'WEEKLY', time: 120, period: 2 }, 'Weekly / Tue / 9:00 PM'],
  [{ type: 'MONTHLY', time: 900, period: 1 }, 'Monthly / 1st / 10:00 AM'],
  [{ type: 'MONTHLY', time: 900, period: 12 }, 'Monthly / 12th / 10:00 AM'],
  [{ type: 'MONTHLY', time: 900, period: 22 }, 'Monthly / 22nd / 10:00 AM'],
  [{ type: 'MONTHLY', time: 120, period: 1 }, 'Monthly / 31st / 9:00 PM'],
])('formats the schedule %j of a recurring purchase as "%s"', (interval, text) => {
  expect(formatSchedule(interval, winterInToronto)).toBe(text);
});
