/*
 * Tests how the recurring purchase form creates a draft, turns it into a request, and checks and
 * rounds its values. The request tests open a stored record as a draft, override some fields and
 * compare the result with the record.
 */
import dayjs from 'dayjs';
import type { RecurringSubscriptionRecord } from '@/api/records/recurring_purchases';
import type { RecurringInstrument } from '@/services/trading/recurring_instruments';
import {
  chooseAsset,
  createRecurringDraft,
  createRecurringRequest,
  isComplete,
  roundDate,
} from './recurring_draft';

const BITCOIN = { instrumentId: 1, product1Symbol: 'BTC' } as RecurringInstrument;

const stored: RecurringSubscriptionRecord & { productId: number } = {
  _id: '7',
  productId: 1,
  name: 'Two assets',
  active: true,
  amount: 100,
  // The form doesn't offer the time 14:31 or a period of three days, but saving must keep these stored values.
  interval: { type: 'DAILY', time: 871, period: 3 },
  items: [
    { instrumentId: 1, percent: 60 },
    { instrumentId: 2, percent: 40 },
  ],
};

test("keeps all values of a stored recurring purchase that the user hasn't changed", () => {
  const opened = createRecurringDraft(stored);
  // `part` comes last, so it can also replace the type. `name` changes only the stored name, so a
  // generated name can be fed back in.
  const send = (part: object, name = stored.name) =>
    createRecurringRequest({ ...opened, type: 'DAILY', ...part }, BITCOIN, {
      stored: { ...stored, name },
      opened,
    });

  const { interval, items, name } = stored;
  expect(send({ amount: '250.50' })).toMatchObject({ name, amount: 250.5, interval, items });
  // An empty stored name is replaced by a generated one. Because that name matches the generated
  // pattern, the next save replaces it too, now with 99.5 CAD.
  const { name: own } = send({ amount: '250' }, '');
  expect(own).toMatch(/^BTC, 250 CAD, \d\d-\d\d-\d{4} \d\d:\d\d:\d\d$/);
  expect(send({ amount: '99.5' }, own).name).toMatch(/^BTC, 99.5 CAD, /);
  // After the user has chosen a single asset, the whole amount is spent on this asset.
  expect(send(chooseAsset(1))).toMatchObject({ interval, items: [{ instrumentId: 1, percent: 100 }] });
  // A different type makes the schedule differ from the opened one, so the interval is rebuilt:
  // weekday 5 becomes the period, and the time stays 871, which is 14 * 60 + 31.
  const weekly = send({ type: 'WEEKLY', weekday: 5 });
  expect(weekly).toMatchObject({ interval: { type: 'WEEKLY', time: 871, period: 5 }, items });
});

test('saves a recurring purchase without the fields that the back end has added to the stored record', () => {
  const own = { _id: 'x', __v: 0 };
  const record = {
    ...stored,
    interval: { ...stored.interval, ...own },
    items: stored.items.map((item) => ({ ...item, ...own })),
  };
  // The draft takes over the items with their extra fields, so the request has to drop them.
  // `toEqual` fails if one is left.
  const opened = createRecurringDraft(record);
  const sent = createRecurringRequest({ ...opened, type: 'DAILY' }, BITCOIN, { stored: record, opened });
  expect(sent).toEqual({
    name: expect.any(String),
    amount: 100,
    interval: stored.interval,
    items: stored.items,
  });
});

// A weekly purchase needs a weekday, so `day: 3` completes only the monthly one.
test.each([
  [{ amount: '10', type: 'DAILY' }, true],
  [{ amount: '0.00', type: 'DAILY' }, false],
  [{ amount: '.', type: 'DAILY' }, false],
  [{ amount: '10' }, false],
  [{ amount: '10', type: 'WEEKLY', day: 3 }, false],
  [{ amount: '10', type: 'MONTHLY', day: 3 }, true],
] as const)('checks whether a recurring purchase can be saved with %j: %s', (part, expected) => {
  expect(isComplete({ time: 0, ...part })).toBe(expected);
});

// At 10:28, floor(29 / 30) * 30 gives minute 0. At 10:59, floor(60 / 30) * 30 gives minute 60,
// which dayjs carries over to 11:00.
test.each([
  ['10:28', '10:00'],
  ['10:29', '10:30'],
  ['10:58', '10:30'],
  ['10:59', '11:00'],
])('rounds the time of a recurring purchase from %s to %s', (time, expected) => {
  expect(roundDate(dayjs(`2027-01-12T${time}`), 'minute', 30).format('HH:mm')).toBe(expected);
});
