import { type Field, type Readable, type Transform, toWire, transformResponse } from './record';

/** Declares a field of a record. Without a transform, the value is kept as received, and its type isn't checked. */
export function field<T>(wire: string, transform?: Transform<T>): Field<T> {
  return { wire, read: transform?.read, write: transform?.write };
}

export const number = field<number>;
export const text = field<string>;
export const boolean = field<boolean>;
export const untyped = field<unknown>;
export const list = field<unknown[]>;

export function nested<T>(wire: string, type: Readable<T>): Field<T> {
  return field<T>(wire, {
    read: (value) => transformResponse(type, value as object),
    write: (value) => toWire(type, value as T),
  });
}

export function nestedList<T>(wire: string, type: Readable<T>): Field<T[]> {
  return field<T[]>(wire, {
    read: (value) => transformResponse(type, value as unknown[]),
    write: (value) => toWire(type, value as T[]),
  });
}
