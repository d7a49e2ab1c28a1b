import type { Transform } from './record';
import { toNumber } from './to_number';

/** A numeric TypeScript enum, which maps names to numbers and numbers to names. */
export type NumericEnum = Record<string, string | number>;

/**
 * Converts a member of an enumeration, which the engine sends by name or by number. Unknown members become undefined.
 */
export function TransformApEnum(enumeration: NumericEnum): Transform<number> {
  const members = getEnumMembers(enumeration);
  const transform = (value: unknown) => {
    const number = toNumber(value);
    return members.get(Number.isNaN(number) ? value : number);
  };
  return { read: transform, write: transform };
}

function getEnumMembers(enumeration: NumericEnum): Map<unknown, number> {
  const members = new Map<unknown, number>();
  for (const [name, number] of Object.entries(enumeration)) {
    if (typeof number === 'number') members.set(name, number).set(number, number);
  }
  return members;
}
