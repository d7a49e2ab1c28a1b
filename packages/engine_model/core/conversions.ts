import type { Transform } from './record';
import { toNumber } from './to_number';

// A missing or invalid value leaves the field undefined, because a missing fee is not a fee of 0.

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

/** Accepts milliseconds since 1970 or ISO 8601 text. Writes ISO 8601 text. */
export const asDate: Transform<Date> = {
  read: toDate,
  write: (value) => toDate(value)?.toISOString(),
};

function toDate(value: unknown): Date | undefined {
  if (value === undefined || value === null) return undefined;
  const date = new Date(value as Date | number | string);
  return Number.isNaN(date.getTime()) ? undefined : date;
}
