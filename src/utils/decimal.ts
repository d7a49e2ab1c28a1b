import BigNumber from 'bignumber.js';

/** Amounts are rounded down and written without exponents. */
BigNumber.config({
  STRICT: false,
  ROUNDING_MODE: BigNumber.ROUND_DOWN,
  DECIMAL_PLACES: 20,
  EXPONENTIAL_AT: 1e9,
  FORMAT: { decimalSeparator: '.', groupSeparator: ',', groupSize: 3 },
});

/** Parses an amount, with or without grouping commas. An empty text is 0, a missing value is NaN. */
export function decimal(value: BigNumber.Value | null | undefined): BigNumber {
  if (value === null || value === undefined) return new BigNumber(Number.NaN);
  if (typeof value !== 'string') return new BigNumber(value);
  return new BigNumber(value.replaceAll(',', '').trim() || 0);
}

/** Like `decimal`, but returns NaN for an empty text, too. */
export const decimalIfKnown = (value: BigNumber.Value | null | undefined): BigNumber =>
  decimal(value === '' ? undefined : value);

/** Like `decimal`, but returns 0 instead of NaN or infinity. */
export function decimalOrZero(value: BigNumber.Value | null | undefined): BigNumber {
  const parsed = decimal(value);
  return parsed.isFinite() ? parsed : new BigNumber(0);
}

/** Compares a number from a record with the text that was sent, which can have more digits than a number can hold. */
export const isAmountSent = (sent: string, received: number): boolean =>
  decimal(sent).toNumber() === received;

export { BigNumber };
