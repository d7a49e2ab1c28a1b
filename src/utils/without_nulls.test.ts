import { withoutNulls } from './without_nulls';

test.each([
  ['fields', { a: null, b: { c: null, d: 0 } }, { b: { d: 0 } }],
  ['records of a list', { list: [{ id: 1 }, null, { id: 2, name: null }] }, { list: [{ id: 1 }, { id: 2 }] }],
  [
    'lists of a list, but no place in them',
    [null, [5, null], [6, [null]]],
    [
      [5, null],
      [6, []],
    ],
  ],
  [
    'an assessment that is yet to be taken',
    { stakingQuestionnaireStatus: null },
    { stakingQuestionnaireStatus: null },
  ],
])('without a value are left out: %s', (_, reply, read) => {
  expect(withoutNulls(reply)).toStrictEqual(read);
});
