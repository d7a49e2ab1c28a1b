/**
 * Converts a received value, which can be missing or have the wrong type. Parsers for required values throw if the
 * value is invalid.
 */
export type Parser<Value> = (value: unknown) => Value;

/** A parser for each field of a record. */
export type FieldParsers<Kind> = { [Field in keyof Kind]-?: Parser<Kind[Field]> };

/**
 * Creates a function that parses records. This function parses each of the given fields with its own parser, keeps all
 * other fields, and changes the record in place. It throws if the value isn't a record.
 */
export function recordParser<Kind extends object, Named extends keyof Kind = keyof Kind>(
  parsers: FieldParsers<Pick<Kind, Named>>,
): Parser<Kind> {
  const fields = Object.entries<Parser<unknown>>(parsers);
  return (value) => {
    if (typeof value !== 'object' || value === null) throw new TypeError('Not a record');
    const record = value as Record<string, unknown>;
    for (const [name, parse] of fields) {
      const parsed = parse(record[name]);
      if (parsed !== record[name]) record[name] = parsed;
    }
    return value as Kind;
  };
}

/** Wraps a parser so that it throws if the value is missing or invalid. */
export const required =
  <Value>(parse: Parser<Value | undefined>): Parser<Value> =>
  (value) => {
    const parsed = parse(value);
    if (parsed === undefined) throw new TypeError('A required value is missing or invalid');
    return parsed;
  };

/** Parses an amount or id, which can arrive as a number or a string. Returns undefined, not 0, for a missing value. */
export function number(value: unknown): number | undefined {
  const parsed = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof parsed === 'number' && Number.isFinite(parsed) ? parsed : undefined;
}

export const requiredNumber = required(number);

/** Like `number`, but returns 0 for a missing value. Use it for fields in which 0 means "none". */
export const numberOrZero = (value: unknown): number => number(value) ?? 0;

export const text = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

/** Parses a name, or an id that is a string. Throws if the string is missing or empty. */
export const requiredText = required((value) => text(value) || undefined);

export const textOrEmpty = (value: unknown): string => text(value) ?? '';

/**
 * Parses a time, which can arrive as a number or a date string. Returns milliseconds since 1970, or 0 if the time is
 * missing.
 */
export const time = (value: unknown): number => number(value) ?? (Date.parse(String(value)) || 0);

/** Like `time`, but returns a date string in ISO format, or "" if the time is missing. */
export function dateOrEmpty(value: unknown): string {
  const at = time(value);
  return at ? new Date(at).toISOString() : '';
}

/** Parses an amount. A string stays a string, because it can have more digits than a number can hold. */
export const amount = (value: unknown): number | string | undefined =>
  number(value) === undefined ? undefined : (value as number | string);

/** Like `amount`, but returns "" instead of undefined for a missing amount. */
export const amountOrEmpty = (value: unknown): number | string => amount(value) ?? '';

/** Parses a boolean, which can arrive as a string. Returns undefined for all other values. */
export function flag(value: unknown): boolean | undefined {
  const word = String(value).toLowerCase();
  return word === 'true' || (word === 'false' ? false : undefined);
}

/**
 * Creates a parser for records that arrive as a list of values. It throws if the value at one of the given positions
 * isn't a number.
 */
export const tupleParser =
  <Values extends readonly unknown[]>(...positions: number[]): Parser<Values> =>
  (value) => {
    if (!Array.isArray(value)) throw new TypeError('Not a list of values');
    for (const position of positions) value[position] = requiredNumber(value[position]);
    return value as readonly unknown[] as Values;
  };

/** Returns a field's value unchanged. Used for fields that are parsed later, by the code that needs them. */
export const unchanged = (value: unknown): unknown => value;

/**
 * Creates a parser for members of an enumeration. They can arrive as numbers, or as names in upper or lower case.
 * Returns the member's name.
 */
export function memberNameOf<Names extends object>(enumeration: Names): Parser<keyof Names | undefined> {
  const members = Object.entries(enumeration).filter(([, number]) => typeof number === 'number');
  const names = new Map<unknown, string>(
    members.flatMap(([name, number]) =>
      [name, name.toLowerCase(), number, String(number)].map((key) => [key, name]),
    ),
  );
  return (value) =>
    (names.get(value) ?? (typeof value === 'string' ? names.get(value.toLowerCase()) : undefined)) as
      | keyof Names
      | undefined;
}
