/*
 * Checks the conversion of the crypto form into a report: the order of its fields, the optional
 * comment and the input that yields no report.
 */
import { buildCryptoReport, EMPTY_REPORT } from './crypto_report';

const entered = {
  ...EMPTY_REPORT,
  amount: '1250.50',
  txId: '0xab',
  path: 'a.jpg',
  file: 'data:image/jpeg;base64,AA',
};

/**
 * The expected JSON is split where the comment belongs, so that both tests below can share the
 * halves.
 */
const START = '{"amount":1250.5,';
const REST = '"file":"data:image/jpeg;base64,AA","productId":2,"txId":"0xab","accountProviderId":0}';

test('writes the fields of a report about a missing crypto deposit in the required order', () => {
  // Comparing text and not objects makes the order count. The line break after the ID is trimmed,
  // while a comment of one space is not empty and stays.
  expect(JSON.stringify(buildCryptoReport({ ...entered, txId: '0xab\n', comment: ' ' }, 2))).toBe(
    `${START}"comment":" ",${REST}`,
  );
});

test('omits an empty comment from a report about a missing crypto deposit', () => {
  expect(JSON.stringify(buildCryptoReport(entered, 2))).toBe(START + REST);
});

// Each row spoils one field of a complete form.
test.each([
  { amount: '' },
  { amount: '.' },
  { amount: '0' },
  { amount: '1.2.3' },
  { txId: ' ' },
  { file: '' },
])('builds no report about a missing crypto deposit from the invalid input %p', (change) => {
  expect(buildCryptoReport({ ...entered, ...change }, 2)).toBeUndefined();
});
