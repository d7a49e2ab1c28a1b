/** Converts a value from outside, which may be missing. Throws if the value is invalid and required. */
export type Parser<Value> = (value: unknown) => Value;

/** One parser for each field of a record. */
export type FieldParsers<Kind> = { [Field in keyof Kind]-?: Parser<Kind[Field]> };

/**
 * Creates a parser that converts the given fields of a record in place and keeps all others. Throws if the value isn't
 * a record.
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

/** Makes a parser throw if the value is missing or invalid. */
export const required =
  <Value>(parse: Parser<Value | undefined>): Parser<Value> =>
  (value) => {
    const parsed = parse(value);
    if (parsed === undefined) throw new TypeError('A required value is missing or invalid');
    return parsed;
  };

/** Parses an amount or an id, which may arrive as text. A missing number is undefined, not 0. */
export function number(value: unknown): number | undefined {
  const parsed = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof parsed === 'number' && Number.isFinite(parsed) ? parsed : undefined;
}

/** Like `number`, for fields in which 0 means "none". */
export const numberOrZero = (value: unknown): number => number(value) ?? 0;

export const text = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

/** Parses a name or a text id. Throws if it is empty. */
export const requiredText = required((value) => text(value) || undefined);

export const textOrEmpty = (value: unknown): string => text(value) ?? '';

/** Parses a time, which may arrive as a date text. Returns ms, or 0 if it is missing. */
export const time = (value: unknown): number => number(value) ?? (Date.parse(String(value)) || 0);

/** Like `time`, but returns an ISO date text, or "" if it is missing. */
export function dateOrEmpty(value: unknown): string {
  const at = time(value);
  return at ? new Date(at).toISOString() : '';
}

/** Parses an amount. Keeps text as text, because it can have more digits than a number. */
export const amount = (value: unknown): number | string | undefined =>
  number(value) === undefined ? undefined : (value as number | string);

/** Like `amount`, but returns "" if it is missing. */
export const amountOrEmpty = (value: unknown): number | string => amount(value) ?? '';

/** Parses true and false, which may arrive as text. Returns undefined for other values. */
export function flag(value: unknown): boolean | undefined {
  const word = String(value).toLowerCase();
  return word === 'true' || (word === 'false' ? false : undefined);
}

/** Parses a record that arrives as a list of values. Throws if there is no number at one of the given positions. */
export const tupleParser =
  <Values extends readonly unknown[]>(...positions: number[]): Parser<Values> =>
  (value) => {
    if (!Array.isArray(value)) throw new TypeError('Not a list of values');
    for (const position of positions) value[position] = required(number)(value[position]);
    return value as readonly unknown[] as Values;
  };

/** Keeps a field unchanged, because it is parsed where it is used. */
export const unchanged = (value: unknown): unknown => value;

/** Parses a member of an enumeration, which may arrive as a number or in another case. Returns the member's name. */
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
