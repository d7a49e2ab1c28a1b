/*
 * Checks the deposit counts and the 30-day limit that control the review request.
 */
import dayjs from 'dayjs';
import { getReviewStep } from './review_step';

/**
 * `diff` drops fractions, so 30 days and an hour still count as 30.
 */
const daysAgo = (days: number) => dayjs().subtract(days, 'day').subtract(1, 'hour').format();

test.each([
  [1, '0', 'begin'],
  [2, daysAgo(1), undefined],
  [3, daysAgo(30), 'ask'],
  [3, daysAgo(31), 'begin'],
  [3, '0', 'begin'],
  [4, daysAgo(1), undefined],
])(
  'decides whether to ask for a review of the app after deposit number %d (date of the first deposit: %s)',
  (count, first, step) => {
    expect(getReviewStep(count, first)).toBe(step);
  },
);
