import { eachOnce } from '@/utils/each_once';
import type { Page } from '@/utils/newest_first';
import { needed, type Read } from '@/utils/read_record';
import { Logger } from './logger';

/** There was an answer, so that nobody is told to look after their connection. */
export const unreadable = (reason: string) => Object.assign(new TypeError(reason), { msg: '' });

/** Reads each record on its own: one that isn't as expected is reported, leaves its place empty and costs no other. */
function readEach<Kind>(list: readonly unknown[], read: Read<Kind>): Page<Kind> {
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

/** A list of which nothing can be read says nothing, and not that there is nothing. */
export function readPage<Kind>(list: unknown, read: Read<Kind>): Page<Kind> {
  if (!Array.isArray(list)) throw unreadable('It is no list');
  const page = readEach(list, read);
  if (page.length && !page.some((record) => record !== undefined))
    throw unreadable('It lists something else');
  return page;
}

/** All there is of a kind, each once: by its id, if that is named. */
export const readAll = <Kind>(list: unknown, read: Read<Kind>, id?: keyof Kind): Kind[] =>
  eachOnce(recordsOf(readPage(list, read)), (record) => id && record[id]);

/** The same for a list of the back end's. A reply without a body lists nothing. */
export const readReply = <Kind>(
  reply: { data: unknown } | undefined,
  read: Read<Kind>,
  id?: keyof Kind,
): Kind[] => readAll(reply?.data ?? [], read, id);

/** The records of a list that is a part of something else, if there are any. */
export const readList = <Kind>(list: unknown, read: Read<Kind>): Kind[] =>
  recordsOf(readEach(Array.isArray(list) ? list : [], read));

/** A single record that is a part of another, if it can be read. */
export const readPart =
  <Kind>(read: Read<Kind>): Read<Kind | undefined> =>
  (value) =>
    readList([value], read)[0];

/** As `readList`, where it must hold something. */
export const readSome = <Kind>(read: Read<Kind>): Read<Kind[]> =>
  needed((list) => {
    const records = readList(list, read);
    return records.length ? records : undefined;
  });

export const recordsOf = <Kind>(page: Page<Kind>): Kind[] =>
  page.filter((record): record is Kind => record !== undefined);
