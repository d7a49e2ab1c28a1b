import type { Transform } from './record';
import { toNumber } from './to_number';

/**
 * Conversions return undefined for a missing or invalid value, not 0 or false. Otherwise, a missing fee would look like
 * a fee of 0.
 */

const BOOLEANS = new Map([
  ['true', true],
  ['1', true],
  ['false', false],
  ['0', false],
]);

export const asNumber: Transform<number> = {
  read: (value) => {
    const number = value === null || value === '' ? Number.NaN : toNumber(value);
    return Number.isNaN(number) ? undefined : number;
  },
};

export const asBoolean: Transform<boolean> = {
  read: (value) => BOOLEANS.get(String(value).trim().toLowerCase()),
};

/** Reads a date from milliseconds since 1970 or from an ISO 8601 string. Writes it as an ISO 8601 string. */
export const asDate: Transform<Date> = {
  read: toDate,
  write: (value) => toDate(value)?.toISOString(),
};

function toDate(value: unknown): Date | undefined {
  if (value === undefined || value === null) return undefined;
  const date = new Date(value as Date | number | string);
  return Number.isNaN(date.getTime()) ? undefined : date;
}
