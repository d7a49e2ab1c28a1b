import { bankAccountOf, digitsOf, EMPTY_BANK } from './bank_form';

const filled = {
  ...EMPTY_BANK,
  description: 'Household',
  institution: 'Royal Bank of Canada',
  institutionNumber: '003',
  transitNumber: '00412',
  accountNumber: '1005227',
};
const byHand = { institution: 'Other', institutionNumber: '9' };

test.each([
  [{}, 'Royal Bank of Canada'],
  [{ otherName: 'typed before' }, 'Royal Bank of Canada'],
  [{ ...byHand, otherName: 'A credit union' }, 'A credit union'],
])('the account with %j', (change, bankName) => {
  const form = { ...filled, ...change };
  expect(JSON.stringify(bankAccountOf(form, 'Ann Lee'))).toBe(
    `{"accountNumber":"1005227","bankCode":"${form.institutionNumber}","bankName":"${bankName}",` +
      '"description":"Household","name":"Ann Lee","transitNumber":"00412","type":"EFT"}',
  );
});

test.each([
  { description: '' },
  { institution: '' },
  { institutionNumber: '' },
  { transitNumber: '0041' },
  { accountNumber: '100522' },
  byHand,
])('with %j there is none', (change) => {
  expect(bankAccountOf({ ...filled, ...change }, 'Ann Lee')).toBeUndefined();
});

test('there is none without its holder, and numbers keep their digits only', () => {
  expect(bankAccountOf(filled, '')).toBeUndefined();
  expect(digitsOf('00-41 2a', 5)).toBe('00412');
  expect(digitsOf('1005 2277 4310 9', 12)).toBe('100522774310');
});
