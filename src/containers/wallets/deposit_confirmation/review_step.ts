import dayjs from 'dayjs';

/** Initial value in the store, before any deposit. */
const UNSET = '0';
const MAX_DAYS = 30;

/**
 * Returns the next step of the review prompt after a deposit: `ask` after three deposits within the allowed time, or
 * `begin` to start counting with this deposit.
 */
export function getReviewStep(count: number, firstDate: string): 'begin' | 'ask' | undefined {
  if (count === 1) return 'begin';
  if (count !== 3) return undefined;
  const isLongAgo = firstDate === UNSET || (!!firstDate && dayjs().diff(firstDate, 'day') > MAX_DAYS);
  return isLongAgo ? 'begin' : 'ask';
}
