/** Defines one field of a record: its key in the engine's payload and the conversion of its value. */
export interface Field<T> extends Transform<T> {
  wire: string;
}

/**
 * Converts a field's value when a record is received (`read`) or sent (`write`). Both functions also run for missing
 * values, so that a field can define a default.
 */
export interface Transform<T> {
  read?: (value: unknown) => T | undefined;
  write?: (value: T | undefined) => unknown;
}

// biome-ignore lint/suspicious/noExplicitAny: a table mixes fields of every type
export type Fields = Record<string, Field<any>>;

export type RecordOf<F extends Fields> = { [K in keyof F]?: F[K] extends Field<infer T> ? T : never };

/** Class of a record that the app can send. */
interface Described<T> {
  readonly prototype: T;
  readonly fields: Fields;
  readonly wireKeys: ReadonlySet<string>;
}

/** Class of a record that the app can send and receive. `transformResponse` calls its constructor without parameters. */
export interface Readable<T> extends Described<T> {
  new (): T;
}

interface RecordClass<F extends Fields> extends Readable<RecordOf<F>> {
  readonly fields: F;
}

type Values = Record<string, unknown>;

/**
 * Creates the class of a record together with its type: `class Fee extends record({ amount: number('Amount') }) {}`.
 */
export function record<F extends Fields>(fields: F): RecordClass<F> {
  return Object.assign(class {}, {
    fields,
    wireKeys: new Set(Object.values(fields).map((field) => field.wire)),
  });
}

/**
 * Converts the engine's payload, or a list of payloads, to records. Renames the keys that the record declares, for
 * example "OMSId" to `omsId`. All other keys keep their names.
 */
export function transformResponse<T>(type: Readable<T>, payload: readonly unknown[]): T[];
export function transformResponse<T>(type: Readable<T>, payload: object): T;
export function transformResponse<T>(type: Readable<T>, payload: unknown): unknown {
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

/** Converts a record, or a list of records, to the engine's payload. Omits fields without a value. */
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

/**
 * Returns false for keys that must not be copied unchanged. These are declared fields, which are converted instead, and
 * built-in properties of objects, such as `__proto__`.
 */
function isFree(type: Described<unknown>, key: string): boolean {
  return !(key in type.fields);
}

/** Applies `change` to an object or to each object in a list. Returns other values, such as null, unchanged. */
function each(value: unknown, change: (values: Values) => Values): unknown {
  if (Array.isArray(value)) return value.map((element) => each(element, change));
  return typeof value === 'object' && value !== null ? change(value as Values) : value;
}
