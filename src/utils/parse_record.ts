/** What becomes of a value, also of one that is missing. */
export type Parser<Value> = (value: unknown) => Value;

/** How a kind of record is read: its type holds for whatever comes through. */
export type FieldParsers<Kind> = { [Field in keyof Kind]-?: Parser<Kind[Field]> };

/** Reads records of a kind, in place; fields that it doesn't name stay as they came. Throws at what is no such record. */
export function recordParser<Kind extends object, Named extends keyof Kind = keyof Kind>(
  reading: FieldParsers<Pick<Kind, Named>>,
): Parser<Kind> {
  const fields = Object.entries<Parser<unknown>>(reading);
  return (value) => {
    if (typeof value !== 'object' || value === null) throw new TypeError('It is no record');
    const record = value as Record<string, unknown>;
    for (const [name, read] of fields) {
      const is = read(record[name]);
      if (is !== record[name]) record[name] = is;
    }
    return value as Kind;
  };
}

/** For a field without which a record says nothing. */
export const required =
  <Value>(read: Parser<Value | undefined>): Parser<Value> =>
  (value) => {
    const is = read(value);
    if (is === undefined) throw new TypeError('It lacks a field');
    return is;
  };

/** An amount or an id, also one that comes as text. A missing one is unknown, not 0. */
export function number(value: unknown): number | undefined {
  const is = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof is === 'number' && Number.isFinite(is) ? is : undefined;
}

/** For fields in which 0 stands for none. */
export const numberOrZero = (value: unknown): number => number(value) ?? 0;

export const text = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

/** A name, or an id in letters: an empty one is none. */
export const requiredText = required((value) => text(value) || undefined);

export const textOrEmpty = (value: unknown): string => text(value) ?? '';

/** In milliseconds, 0 for none; it may come as a date. */
export const time = (value: unknown): number => number(value) ?? (Date.parse(String(value)) || 0);

/** The same as the text of a date, empty for none. */
export function dateOrEmpty(value: unknown): string {
  const at = time(value);
  return at ? new Date(at).toISOString() : '';
}

/** In the form in which it came: a text may hold more digits than a number. */
export const amount = (value: unknown): number | string | undefined =>
  number(value) === undefined ? undefined : (value as number | string);

/** Empty for an unknown one. */
export const amountOrEmpty = (value: unknown): number | string => amount(value) ?? '';

/** Undefined unless the value is true or false, which may arrive as text. */
export function flag(value: unknown): boolean | undefined {
  const word = String(value).toLowerCase();
  return word === 'true' || (word === 'false' ? false : undefined);
}

/** Parses a record that arrives as a list of values. Throws if there is no number at one of the given positions. */
export const tupleParser =
  <Values extends readonly unknown[]>(...positions: number[]): Parser<Values> =>
  (value) => {
    if (!Array.isArray(value)) throw new TypeError('It is no list of values');
    for (const position of positions) value[position] = required(number)(value[position]);
    return value as readonly unknown[] as Values;
  };

/** For a field that is read where it is used. */
export const unchanged = (value: unknown): unknown => value;

/** The name of an enumeration's member, which may come as its number, or with other capitals. */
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
