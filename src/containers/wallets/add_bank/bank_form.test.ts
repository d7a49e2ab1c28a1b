/*
 * Checks the rules that turn the typed form into a request. The tests start from one complete form
 * and override single details, so that a failure points to the detail that was changed. They cover
 * complete forms, incomplete ones, and pasted text with separators or surplus digits.
 */
import { type BankNumber, buildBankAccount, digitsProblem, EMPTY_BANK, extractDigits } from './bank_form';

/**
 * Complete form. The account number has 7 digits, the fewest that are accepted.
 */
const filled = {
  ...EMPTY_BANK,
  description: 'Household',
  institution: 'Royal Bank of Canada',
  institutionNumber: '003',
  transitNumber: '00412',
  accountNumber: '1005227',
};
/**
 * Lacks the typed name, so it is incomplete on its own. The first test adds the name, and the
 * second uses it as it is.
 */
const otherInstitution = { institution: 'Other', institutionNumber: '9' };

test.each([
  [{}, 'Royal Bank of Canada'],
  [{ otherName: 'typed before' }, 'Royal Bank of Canada'],
  [{ ...otherInstitution, otherName: 'A credit union' }, 'A credit union'],
])('builds the request for a new bank account with the details %j', (change, bankName) => {
  const form = { ...filled, ...change };
  // Comparing the JSON text also fails on additional fields. The second row shows that a name
  // typed earlier is ignored once a listed institution is chosen.
  expect(JSON.stringify(buildBankAccount(form, 'Ann Lee'))).toBe(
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
  otherInstitution,
])('builds no request for a new bank account with the incomplete details %j', (change) => {
  // The transit number has 4 digits instead of 5, and the account number 6 instead of at least 7.
  // Each is one digit short.
  expect(buildBankAccount({ ...filled, ...change }, 'Ann Lee')).toBeUndefined();
});

test('builds no request for a new bank account without the name of the account holder', () => {
  expect(buildBankAccount(filled, '')).toBeUndefined();
});

test.each<[BankNumber, string, string, problem: string]>([
  ['accountNumber', '1005 2277 4310 9', '1005227743109', 'At most 12 digits'],
  ['accountNumber', '12345-004-1234567', '123450041234567', 'At most 12 digits'],
  ['accountNumber', '1005 2277 4310', '100522774310', ''],
  ['accountNumber', '004-1234567', '0041234567', ''],
  ['transitNumber', '00-41 2a', '00412', ''],
  ['transitNumber', '00412-003', '00412003', 'At most 5 digits'],
  ['institutionNumber', '00412003', '00412003', 'At most 4 digits'],
])(
  'keeps all pasted digits, so that surplus digits cause an error: field %s, text "%s"',
  (field, text, kept, problem) => {
    expect(extractDigits(text)).toBe(kept);
    const form = { ...filled, [field]: kept };
    expect(digitsProblem(form, field)).toEqual(problem ? expect.stringContaining(problem) : undefined);
    // The request calls the institution number bankCode, and uses the form's names for the other
    // two. With 13 digits in the account number, there is no request at all, so the result is
    // undefined instead of a shortened number.
    expect(buildBankAccount(form, 'Ann Lee')?.[field === 'institutionNumber' ? 'bankCode' : field]).toBe(
      problem ? undefined : kept,
    );
  },
);
