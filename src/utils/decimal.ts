import BigNumber from 'bignumber.js';

/** Configures all decimal numbers of the app. They are rounded down and written without exponents. */
BigNumber.config({
  STRICT: false,
  ROUNDING_MODE: BigNumber.ROUND_DOWN,
  DECIMAL_PLACES: 20,
  EXPONENTIAL_AT: 1e9,
  FORMAT: { decimalSeparator: '.', groupSeparator: ',', groupSize: 3 },
});

/**
 * Parses an amount, with or without commas between thousands. Returns 0 for an empty string, and NaN for a missing
 * value.
 */
export function decimal(value: BigNumber.Value | null | undefined): BigNumber {
  if (value === null || value === undefined) return new BigNumber(Number.NaN);
  if (typeof value !== 'string') return new BigNumber(value);
  return new BigNumber(value.replaceAll(',', '').trim() || 0);
}

/** Like `decimal`, but returns NaN instead of 0 for an empty string. */
export const decimalIfKnown = (value: BigNumber.Value | null | undefined): BigNumber =>
  decimal(value === '' ? undefined : value);

/** Like `decimal`, but returns 0 instead of NaN or infinity. */
export function decimalOrZero(value: BigNumber.Value | null | undefined): BigNumber {
  const parsed = decimal(value);
  return parsed.isFinite() ? parsed : new BigNumber(0);
}

/**
 * Returns true if an amount in a received record equals the amount that the app has sent. Compares the amounts as
 * numbers, because the sent string can have more digits than the number in the record.
 */
export const isAmountSent = (sent: string, received: number): boolean =>
  decimal(sent).toNumber() === received;

export { BigNumber };
