import dayjs from 'dayjs';

/** How the store begins: no deposit has been counted. */
const UNSET = '0';
const LONGEST_DAYS = 30;

/**
 * What follows a counted deposit: a row of three begins, or ends with a question. One that took too long begins anew
 * with its last.
 */
export function reviewStep(count: number, firstDate: string): 'begin' | 'ask' | undefined {
  if (count === 1) return 'begin';
  if (count !== 3) return undefined;
  const isLongAgo = firstDate === UNSET || (!!firstDate && dayjs().diff(firstDate, 'day') > LONGEST_DAYS);
  return isLongAgo ? 'begin' : 'ask';
}
