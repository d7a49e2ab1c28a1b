import type { Page } from '@/utils/list_source';
import { type Parser, required } from '@/utils/parse_record';
import { uniqueBy } from '@/utils/unique_by';
import { Logger } from './logger';

/** Parses each record of a list separately. Reports invalid records and replaces them with undefined. */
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
 * Parses one part of a long list. Throws if no record is valid, so that callers don't mistake a broken response for an
 * empty list.
 */
export function parsePage<Kind>(list: unknown, parse: Parser<Kind>): Page<Kind> {
  if (!Array.isArray(list)) throw new TypeError('The response is not a list');
  const page = parseEach(list, parse);
  if (page.length && !page.some((record) => record !== undefined))
    throw new TypeError('The list has no valid record');
  return page;
}

/**
 * Parses a complete list and removes invalid records. `id` is the name of a field that must be unique: only one record
 * with each value is kept.
 */
export const parseAll = <Kind>(list: unknown, parse: Parser<Kind>, id?: keyof Kind): Kind[] =>
  uniqueBy(recordsOf(parsePage(list, parse)), (record) => id && record[id]);

/** Like `parseAll`, but takes a response from the back end. Returns an empty list if the response has no body. */
export const parseReply = <Kind>(
  reply: { data: unknown } | undefined,
  parse: Parser<Kind>,
  id?: keyof Kind,
): Kind[] => parseAll(reply?.data ?? [], parse, id);

/**
 * Parses a list that is a field of a record. Returns an empty list if the field is missing or contains no valid
 * records.
 */
export const parseList = <Kind>(list: unknown, parse: Parser<Kind>): Kind[] =>
  recordsOf(parseEach(Array.isArray(list) ? list : [], parse));

/**
 * Returns a parser for a record that is a field of another record. The parser returns undefined for an invalid value.
 */
export const parsePart =
  <Kind>(parse: Parser<Kind>): Parser<Kind | undefined> =>
  (value) =>
    parseList([value], parse)[0];

/** Returns a parser that works like `parseList`, but throws if the list contains no valid record. */
export const parseNonEmptyList = <Kind>(parse: Parser<Kind>): Parser<Kind[]> =>
  required((list) => {
    const records = parseList(list, parse);
    return records.length ? records : undefined;
  });

export const recordsOf = <Kind>(page: Page<Kind>): Kind[] =>
  page.filter((record): record is Kind => record !== undefined);
