import { nested } from './fields';
import { type Field, fromWire, type Readable, toWire } from './record';

// The engine packs some records into a field as JSON text.

/** Anything but the text of a record gives an empty record. Written as an object, as nested records are. */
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

/** The same, written as text too. */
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

/** No value gives null; a text that holds no record fails the reading of the whole. */
export function recordTextOrNull<T>(wire: string, type: Readable<T>): Field<T | null> {
  const read = (value: unknown) => (value && value !== 'null' ? parse(type, value) : null);
  return { ...nested<T | null>(wire, type), read };
}

/** Each element is a record's text; one that is not stays as it is. No value gives an empty list. */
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

/** The record in a JSON text; throws when there is none. */
export function parse<T>(type: Readable<T>, text: unknown): T {
  const payload = JSON.parse(text as string);
  if (typeof payload !== 'object' || payload === null || Array.isArray(payload)) {
    throw new TypeError(`No record of ${type.name} in the text`);
  }
  return fromWire(type, payload as object);
}
