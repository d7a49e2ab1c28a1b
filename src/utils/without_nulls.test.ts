import { withoutNulls } from './without_nulls';

test.each([
  ['fields', { a: null, b: { c: null, d: 0 } }, { b: { d: 0 } }],
  ['records of a list', { list: [{ id: 1 }, null, { id: 2, name: null }] }, { list: [{ id: 1 }, { id: 2 }] }],
  [
    'lists of a list, but not the values of a tuple',
    [null, [5, null], [6, [null]]],
    [
      [5, null],
      [6, []],
    ],
  ],
  [
    'nothing from an assessment that is still due',
    { stakingQuestionnaireStatus: null },
    { stakingQuestionnaireStatus: null },
  ],
])('removes null %s', (_, reply, cleaned) => {
  expect(withoutNulls(reply)).toStrictEqual(cleaned);
});
