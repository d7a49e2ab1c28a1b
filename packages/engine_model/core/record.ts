/** How one field travels: under which key, and what changes its value on the way in or out. */
export interface Field<T> extends Transform<T> {
  wire: string;
}

/** Both sides also run where there is no value, so that a field can make one of nothing. */
export interface Transform<T> {
  read?: (value: unknown) => T | undefined;
  write?: (value: T | undefined) => unknown;
}

// biome-ignore lint/suspicious/noExplicitAny: a table mixes fields of every type
export type Fields = Record<string, Field<any>>;

export type RecordOf<F extends Fields> = { [K in keyof F]?: F[K] extends Field<infer T> ? T : never };

/** A record's class; the constructor may ask for values where the record is only written. */
interface Described<T> {
  readonly prototype: T;
  readonly fields: Fields;
  readonly wireKeys: ReadonlySet<string>;
}

export interface Readable<T> extends Described<T> {
  new (): T;
}

interface RecordClass<F extends Fields> extends Readable<RecordOf<F>> {
  readonly fields: F;
}

type Values = Record<string, unknown>;

/** The class of a record, its type included: `class Fee extends record({ amount: number('Amount') }) {}`. */
export function record<F extends Fields>(fields: F): RecordClass<F> {
  return Object.assign(class {}, {
    fields,
    wireKeys: new Set(Object.values(fields).map((field) => field.wire)),
  });
}

/** Reads an engine payload, or a list of them, into records. Keys that no field declares keep their names. */
export function fromWire<T>(type: Readable<T>, payload: readonly unknown[]): T[];
export function fromWire<T>(type: Readable<T>, payload: object): T;
export function fromWire<T>(type: Readable<T>, payload: unknown): unknown {
  return each(payload, (values) => {
    const result = new type() as Values;
    for (const key of Object.keys(values)) {
      if (!type.wireKeys.has(key) && isFree(type, key)) result[key] = values[key];
    }
    for (const [name, { wire, read }] of Object.entries(type.fields)) {
      const value = read ? read(values[wire]) : values[wire];
      if (value !== undefined) result[name] = value;
    }
    return result;
  });
}

/** Writes a record, or a list of them, as the engine's payload; fields without a value are left out. */
export function toWire<T>(type: Described<T>, source: readonly NoInfer<T>[]): Values[];
export function toWire<T>(type: Described<T>, source: NoInfer<T>): Values;
export function toWire(type: Described<unknown>, source: unknown): unknown {
  return each(source, (values) => {
    const payload: Values = {};
    for (const key of Object.keys(values)) {
      if (isFree(type, key)) payload[key] = values[key];
    }
    for (const [name, { wire, write }] of Object.entries(type.fields)) {
      const value = write ? write(values[name]) : values[name];
      if (value !== undefined) payload[wire] = value;
    }
    return payload;
  });
}

/** An undeclared key may not pass for a declared field, nor (as `__proto__`) for a part of every object. */
function isFree(type: Described<unknown>, key: string): boolean {
  return !(key in type.fields);
}

/** Lists are taken element by element; what is no object (a null in a nested record's place) stays. */
function each(value: unknown, change: (values: Values) => Values): unknown {
  if (Array.isArray(value)) return value.map((element) => each(element, change));
  return typeof value === 'object' && value !== null ? change(value as Values) : value;
}
