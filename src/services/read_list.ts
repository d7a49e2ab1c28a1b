import type { Page } from '@/utils/newest_first';
import { Logger } from './logger';

type Read<Kind> = (value: unknown) => Kind;

/** Reads each record on its own: one that isn't as expected is reported, leaves its place empty and costs no other. */
export function readPage<Kind>(list: readonly unknown[], read: Read<Kind>): Page<Kind> {
  const faults: unknown[] = [];
  const records = list.map((value) => {
    try {
      return read(value);
    } catch (fault) {
      faults.push(fault);
      return undefined;
    }
  });
  if (faults.length) Logger.error('Records were left out', faults.length, faults[0]);
  return records;
}

/** The records that are any; a missing list is empty. */
export const readList = <Kind>(list: unknown, read: Read<Kind>): Kind[] =>
  recordsOf(readPage(Array.isArray(list) ? list : [], read));

export const recordsOf = <Kind>(page: Page<Kind>): Kind[] =>
  page.filter((record): record is Kind => record !== undefined);
