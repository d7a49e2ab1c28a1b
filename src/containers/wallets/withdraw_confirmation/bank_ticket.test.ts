/*
 * Checks the exact text of a bank withdrawal request, including the order of its keys. The cases
 * differ only in the SWIFT code: a missing or empty one must leave the key out, and a real one
 * must add it at the end.
 */
import type { PayableBankAccount } from '@/api/records/bank_accounts';
import { buildBankTicket } from './bank_ticket';

const account: PayableBankAccount = {
  _id: 'a1',
  accountNumber: '10052277431',
  bankCode: '003',
  bankName: 'Royal Bank of Canada',
  description: 'Household',
  name: 'Henry Lavoie',
  transitNumber: '00412',
  type: 'EFT',
};

test.each([
  [undefined, ''],
  ['', ''],
  ['ROYCCAT2', ',"SWIFT Code":"ROYCCAT2"'],
])('writes the request for a withdrawal to a bank account with the SWIFT code %p', (swiftCode, more) => {
  const withdrawal = { accountId: 1002, productId: 5, amount: 75.37, sardineSessionKey: 'key' };
  const form =
    '{"sardineSessionKey":"key","Withdraw Method":"EFT","language":"en","Comment":"","TemplateType":"Standard",' +
    '"Beneficiary Name":"Henry Lavoie","Bank Name":"Royal Bank of Canada","Bank Account Number":"10052277431",' +
    `"Transit Number":"00412"${more}}`;
  // Compares strings because an object comparison would ignore the order of the keys. The form is
  // encoded twice, since it travels as a string inside the request.
  expect(JSON.stringify(buildBankTicket(withdrawal, { ...account, swiftCode }))).toBe(
    `{"OMSId":1,"productId":5,"accountId":1002,"amount":75.37,"TemplateType":"FIAT","TemplateForm":${JSON.stringify(form)}}`,
  );
});
