import type { Page } from '@/utils/newest_first';
import { type Parser, required } from '@/utils/parse_record';
import { uniqueBy } from '@/utils/unique_by';
import { Logger } from './logger';

/**
 * Creates the error for a response that can't be parsed. Its `msg` shows `failureText` that a response arrived, so that
 * users aren't asked to check their connection.
 */
export const createParseError = (reason: string) => Object.assign(new TypeError(reason), { msg: '' });

/** Parses each record separately. An invalid record is reported and becomes undefined, and the others are kept. */
function parseEach<Kind>(list: readonly unknown[], parse: Parser<Kind>): Page<Kind> {
  const errors: unknown[] = [];
  const records = list.map((value) => {
    try {
      return parse(value);
    } catch (error) {
      errors.push(error);
      return undefined;
    }
  });
  if (errors.length) Logger.error('Invalid records were left out', errors.length, errors[0]);
  return records;
}

/**
 * Parses one page of a list. Throws if no record is valid, so that callers don't mistake a broken response for an empty
 * list.
 */
export function parsePage<Kind>(list: unknown, parse: Parser<Kind>): Page<Kind> {
  if (!Array.isArray(list)) throw createParseError('The response is not a list');
  const page = parseEach(list, parse);
  if (page.length && !page.some((record) => record !== undefined))
    throw createParseError('The list has no valid record');
  return page;
}

/** Parses a complete list. Removes invalid records, and duplicates that have the same `id` field. */
export const parseAll = <Kind>(list: unknown, parse: Parser<Kind>, id?: keyof Kind): Kind[] =>
  uniqueBy(recordsOf(parsePage(list, parse)), (record) => id && record[id]);

/** Like `parseAll`, for a response of the back end. A response without a body is an empty list. */
export const parseReply = <Kind>(
  reply: { data: unknown } | undefined,
  parse: Parser<Kind>,
  id?: keyof Kind,
): Kind[] => parseAll(reply?.data ?? [], parse, id);

/** Parses a list inside another record. Returns an empty list if it is missing or has no valid records. */
export const parseList = <Kind>(list: unknown, parse: Parser<Kind>): Kind[] =>
  recordsOf(parseEach(Array.isArray(list) ? list : [], parse));

/** Parses a record inside another record. Returns undefined if it is invalid. */
export const parsePart =
  <Kind>(parse: Parser<Kind>): Parser<Kind | undefined> =>
  (value) =>
    parseList([value], parse)[0];

/** Like `parseList`, but throws if there is no valid record. */
export const parseNonEmptyList = <Kind>(parse: Parser<Kind>): Parser<Kind[]> =>
  required((list) => {
    const records = parseList(list, parse);
    return records.length ? records : undefined;
  });

export const recordsOf = <Kind>(page: Page<Kind>): Kind[] =>
  page.filter((record): record is Kind => record !== undefined);
