import { buildCryptoReport, EMPTY_REPORT } from './crypto_report';

const entered = {
  ...EMPTY_REPORT,
  amount: '1250.50',
  txId: '0xab',
  path: 'a.jpg',
  file: 'data:image/jpeg;base64,AA',
};

test("writes the fields of a missing crypto deposit's report in the required order, and omits an empty comment", () => {
  const start = '{"amount":1250.5,';
  const rest = '"file":"data:image/jpeg;base64,AA","productId":2,"txId":"0xab","accountProviderId":0}';
  expect(JSON.stringify(buildCryptoReport(entered, 2))).toBe(start + rest);
  expect(JSON.stringify(buildCryptoReport({ ...entered, txId: '0xab\n', comment: ' ' }, 2))).toBe(
    `${start}"comment":" ",${rest}`,
  );
});

test.each([
  { amount: '' },
  { amount: '.' },
  { amount: '0' },
  { amount: '1.2.3' },
  { txId: ' ' },
  { file: '' },
])('builds no report of a missing crypto deposit from the invalid input %p', (change) => {
  expect(buildCryptoReport({ ...entered, ...change }, 2)).toBeUndefined();
});
