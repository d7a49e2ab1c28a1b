import { interacReport } from './interac_report';

const entered = { name: 'Ann Lee', email: 'ann@example.com', amount: '1250.50', code: 'CAab12cd' };

test('the report has its fields in their order', () => {
  expect(JSON.stringify(interacReport(entered))).toBe(
    '{"amount":1250.5,"code":"CAab12cd","email":"ann@example.com","name":"Ann Lee"}',
  );
  const pasted = { ...entered, name: 'Ann Lee ', email: 'ann@example.com ', code: ' CAab12cd' };
  expect(interacReport(pasted)).toEqual(interacReport(entered));
});

test.each([
  { name: ' ' },
  { email: 'ann' },
  { amount: '' },
  { amount: '0.' },
  { amount: '1.2.3' },
  { code: 'CAab12c' },
  { code: 'CAab-2cd' },
])('with %p there is nothing to send', (change) => {
  expect(interacReport({ ...entered, ...change })).toBeUndefined();
});
