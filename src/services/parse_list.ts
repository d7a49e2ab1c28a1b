import { eachOnce } from '@/utils/each_once';
import type { Page } from '@/utils/newest_first';
import { type Parser, required } from '@/utils/parse_record';
import { Logger } from './logger';

/** There was an answer, so that nobody is told to look after their connection. */
export const unreadable = (reason: string) => Object.assign(new TypeError(reason), { msg: '' });

/** Reads each record on its own: one that isn't as expected is reported, leaves its place empty and costs no other. */
function parseEach<Kind>(list: readonly unknown[], read: Parser<Kind>): Page<Kind> {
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
export function parsePage<Kind>(list: unknown, read: Parser<Kind>): Page<Kind> {
  if (!Array.isArray(list)) throw unreadable('It is no list');
  const page = parseEach(list, read);
  if (page.length && !page.some((record) => record !== undefined))
    throw unreadable('It lists something else');
  return page;
}

/** All there is of a kind, each once: by its id, if that is named. */
export const parseAll = <Kind>(list: unknown, read: Parser<Kind>, id?: keyof Kind): Kind[] =>
  eachOnce(recordsOf(parsePage(list, read)), (record) => id && record[id]);

/** The same for a list of the back end's. A reply without a body lists nothing. */
export const parseReply = <Kind>(
  reply: { data: unknown } | undefined,
  read: Parser<Kind>,
  id?: keyof Kind,
): Kind[] => parseAll(reply?.data ?? [], read, id);

/** The records of a list that is a part of something else, if there are any. */
export const parseList = <Kind>(list: unknown, read: Parser<Kind>): Kind[] =>
  recordsOf(parseEach(Array.isArray(list) ? list : [], read));

/** A single record that is a part of another, if it can be read. */
export const parsePart =
  <Kind>(read: Parser<Kind>): Parser<Kind | undefined> =>
  (value) =>
    parseList([value], read)[0];

/** As `readList`, where it must hold something. */
export const parseNonEmptyList = <Kind>(read: Parser<Kind>): Parser<Kind[]> =>
  required((list) => {
    const records = parseList(list, read);
    return records.length ? records : undefined;
  });

export const recordsOf = <Kind>(page: Page<Kind>): Kind[] =>
  page.filter((record): record is Kind => record !== undefined);
