import BigNumber from 'bignumber.js';

/** What is kept of an amount is never more than there was; texts are plain, whatever their size. */
BigNumber.config({
  STRICT: false,
  ROUNDING_MODE: BigNumber.ROUND_DOWN,
  DECIMAL_PLACES: 20,
  EXPONENTIAL_AT: 1e9,
  FORMAT: { decimalSeparator: '.', groupSeparator: ',', groupSize: 3 },
});

/** An amount from the engine or the back end, or as the app shows it: grouping commas are dropped, an empty text is 0. */
export function decimal(value: BigNumber.Value | null | undefined): BigNumber {
  if (value === null || value === undefined) return new BigNumber(Number.NaN);
  if (typeof value !== 'string') return new BigNumber(value);
  return new BigNumber(value.replaceAll(',', '').trim() || 0);
}

/** As `decimal`, of an amount that may be unknown: then it is empty, and no number. */
export const decimalIfKnown = (value: BigNumber.Value | null | undefined): BigNumber =>
  decimal(value === '' ? undefined : value);

/** As `decimal`, with 0 for what isn't a number. */
export function decimalOrZero(value: BigNumber.Value | null | undefined): BigNumber {
  const read = decimal(value);
  return read.isFinite() ? read : new BigNumber(0);
}

/** Whether a number in a record is an amount that was sent as text, which can have more digits than a number keeps. */
export const isAmountSent = (sent: string, told: number): boolean => decimal(sent).toNumber() === told;

export { BigNumber };
