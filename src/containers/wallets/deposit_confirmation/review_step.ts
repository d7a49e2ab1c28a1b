import dayjs from 'dayjs';

/** Value that the phone stores for the date of the first deposit while the user hasn't made one. */
const UNSET = '0';
const MAX_DAYS = 30;

/**
 * Returns what the app must do after a deposit. `ask` means to ask the user for a review of the app, after three
 * deposits within 30 days. `begin` means to count the latest deposit as the first of three.
 */
export function getReviewStep(count: number, firstDate: string): 'begin' | 'ask' | undefined {
  if (count === 1) return 'begin';
  if (count !== 3) return undefined;
  const isLongAgo = firstDate === UNSET || (!!firstDate && dayjs().diff(firstDate, 'day') > MAX_DAYS);
  return isLongAgo ? 'begin' : 'ask';
}
