import type { Exchange } from 'local_exchange/server';
import type { Surroundings } from '../device/surroundings';
import type { Person } from '../person/person';

/** Rejects where it ends too early. */
export type Road = (place: {
  exchange: Exchange;
  surroundings: Surroundings;
  isIOS: boolean;
  /** Starts the app, also once more. */
  start: () => Promise<Person>;
}) => Promise<void>;
