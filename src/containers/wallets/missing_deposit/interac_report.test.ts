/*
 * Checks the conversion of the e-Transfer form into a report, from trimming to rejected input.
 */
import { buildInteracReport } from './interac_report';

const entered = { name: 'Ann Lee', email: 'ann@example.com', amount: '1250.50', code: 'CAab12cd' };

test('writes the fields of the report about a missing e-Transfer in the required order', () => {
  // Object equality would ignore the order of the fields, so the JSON text is compared.
  expect(JSON.stringify(buildInteracReport(entered))).toBe(
    '{"amount":1250.5,"code":"CAab12cd","email":"ann@example.com","name":"Ann Lee"}',
  );
  // Spaces around pasted text must be removed.
  const pasted = { ...entered, name: 'Ann Lee ', email: 'ann@example.com ', code: ' CAab12cd' };
  expect(buildInteracReport(pasted)).toEqual(buildInteracReport(entered));
});

// Each row spoils one field. The first bad code is one character short, and the second has a
// hyphen in place of a digit.
test.each([
  { name: ' ' },
  { email: 'ann' },
  { amount: '' },
  { amount: '0.' },
  { amount: '1.2.3' },
  { code: 'CAab12c' },
  { code: 'CAab-2cd' },
])('builds no report of a missing e-Transfer from the invalid input %p', (change) => {
  expect(buildInteracReport({ ...entered, ...change })).toBeUndefined();
});
