import { nested } from './fields';
import { type Field, fromWire, type Readable, toWire } from './record';

// The engine sends some records as JSON text inside a field.

/**
 * Parses a record from JSON text, or returns an empty record if the text is invalid. Writes it as an object, like other
 * nested records.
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

/** Like `recordText`, but also writes the record as text. */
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

/** Returns null if there is no text. Invalid text makes the whole record fail. */
export function recordTextOrNull<T>(wire: string, type: Readable<T>): Field<T | null> {
  const read = (value: unknown) => (value && value !== 'null' ? parse(type, value) : null);
  return { ...nested<T | null>(wire, type), read };
}

/** Parses a list of JSON texts. Invalid texts stay as they are. A missing list becomes an empty one. */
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

/** Throws if the text contains no record. */
export function parse<T>(type: Readable<T>, text: unknown): T {
  const payload = JSON.parse(text as string);
  if (typeof payload !== 'object' || payload === null || Array.isArray(payload)) {
    throw new TypeError(`No record of ${type.name} in the text`);
  }
  return fromWire(type, payload as object);
}
