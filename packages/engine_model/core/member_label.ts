import type { NumericEnum } from './transform_ap_enum';

/**
 * Returns the name of an enumeration's member as words, for example "stop market" for `StopMarket`. Returns undefined
 * for an unknown number.
 */
export function memberLabel(enumeration: NumericEnum, member: unknown): string | undefined {
  const name = typeof member === 'number' ? enumeration[member] : undefined;
  return typeof name === 'string' ? name.replace(/\B[A-Z]/g, ' $&').toLowerCase() : undefined;
}
