import type { NumericEnum } from './transform_ap_enum';

/** The words of a member's name ("stop market" of `StopMarket`), or nothing for a number without a member. */
export function memberLabel(enumeration: NumericEnum, member: unknown): string | undefined {
  const name = typeof member === 'number' ? enumeration[member] : undefined;
  return typeof name === 'string' ? name.replace(/\B[A-Z]/g, ' $&').toLowerCase() : undefined;
}
