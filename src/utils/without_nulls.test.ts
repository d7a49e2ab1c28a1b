/*
 * Checks which nulls `withoutNulls` drops and which it keeps, by passing each sample reply through
 * it.
 */
import { withoutNulls } from './without_nulls';

test.each([
  ['null fields', { a: null, b: { c: null, d: 0 } }, { b: { d: 0 } }],
  [
    'null records in a list',
    { list: [{ id: 1 }, null, { id: 2, name: null }] },
    { list: [{ id: 1 }, { id: 2 }] },
  ],
  [
    'null in nested lists, but keeps it in lists that are read by position',
    [null, [5, null], [6, [null]]],
    [
      [5, null],
      [6, []],
    ],
  ],
  [
    "nothing if null means that the user hasn't taken an assessment yet",
    { stakingQuestionnaireStatus: null },
    { stakingQuestionnaireStatus: null },
  ],
])('removes %s', (_, reply, cleaned) => {
  // `toStrictEqual` also tells a missing field from one that is undefined, so null fields must be
  // really deleted.
  expect(withoutNulls(reply)).toStrictEqual(cleaned);
});
