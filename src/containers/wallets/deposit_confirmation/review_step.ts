import dayjs from 'dayjs';

/** Stored as the date of the first deposit until the user makes one. */
const UNSET = '0';
const MAX_DAYS = 30;

/**
 * Returns what to do after a deposit. `ask` means to ask for a review of the app, after three deposits within 30 days.
 * `begin` means to start counting with this deposit.
 */
export function getReviewStep(count: number, firstDate: string): 'begin' | 'ask' | undefined {
  if (count === 1) return 'begin';
  if (count !== 3) return undefined;
  const isLongAgo = firstDate === UNSET || (!!firstDate && dayjs().diff(firstDate, 'day') > MAX_DAYS);
  return isLongAgo ? 'begin' : 'ask';
}
