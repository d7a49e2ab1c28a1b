import { nested } from './fields';
import { type Field, type Readable, toWire, transformResponse } from './record';

// The functions in this file declare fields whose values are records encoded as JSON strings.

/**
 * Declares a field with a record that the engine sends as a JSON string. An invalid string becomes an empty record.
 * Requests contain the record as a nested object instead of a string.
 */
export function recordText<T>(wire: string, type: Readable<T>): Field<T> {
  const read = (value: unknown) => {
    try {
      return parse(type, value);
    } catch {
      return new type();
    }
  };
  return { ...nested(wire, type), read };
}

/**
 * Declares a field with a record that is a JSON string both in the engine's messages and in the app's requests. If the
 * app's requests contain a plain object instead, use `recordText`.
 */
export function sentRecordText<T>(wire: string, type: Readable<T>): Field<T> {
  const write = (value: T | undefined) => {
    try {
      return value ? JSON.stringify(toWire(type, value)) : undefined;
    } catch {
      return '{}';
    }
  };
  return { ...recordText(wire, type), write };
}

/** Like `recordText`, but a missing string becomes null, and an invalid string throws an error. */
export function recordTextOrNull<T>(wire: string, type: Readable<T>): Field<T | null> {
  const read = (value: unknown) => (value && value !== 'null' ? parse(type, value) : null);
  return { ...nested<T | null>(wire, type), read };
}

/**
 * Declares a field with a list of JSON strings. Invalid strings stay unparsed, and a missing list becomes an empty one.
 */
export function recordTexts<T>(wire: string, type: Readable<T>): Field<T[]> {
  const parseElement = (element: unknown) => {
    try {
      return parse(type, element);
    } catch {
      return element as T;
    }
  };
  const transform = (value: unknown) => (value ? (value as unknown[]).map(parseElement) : []);
  return { wire, read: transform, write: transform };
}

/** Parses a record from a JSON string. Throws if the string doesn't contain an object. */
export function parse<T>(type: Readable<T>, text: unknown): T {
  const payload = JSON.parse(text as string);
  if (typeof payload !== 'object' || payload === null || Array.isArray(payload)) {
    throw new TypeError(`No record of ${type.name} in the text`);
  }
  return transformResponse(type, payload as object);
}
