/*
 * Checks which text identifies a contact and which status label it gets, above all which source
 * wins when several apply.
 */
import { i18n } from '@/translations';
import { contactAddress, contactLabel } from './contact_texts';

const ACCOUNTS = [{ _id: 'b1', description: 'Savings' }];

// The contact's own address wins over the nested one, and both win over a bank account. An unknown
// account id gives an empty text.
test.each([
  [{ cryptoAddress: { address: 'bc1other' }, address: 'bc1own' }, 'bc1own'],
  [{ cryptoAddress: { address: 'bc1other' } }, 'bc1other'],
  [{ address: 'bc1own', bankAccountId: 'b1' }, 'bc1own'],
  [{ address: '', bankAccountId: 'b1' }, 'Savings'],
  [{ bankAccountId: 'gone' }, ''],
])('identifies the contact %j by the text "%s"', (contact, address) => {
  expect(contactAddress(contact, ACCOUNTS)).toBe(address);
});

const network = { suspended: false, whitelisting: true };

// The first row sets both flags to show that "disabled" is tested before "suspended". The last one
// shows that a network without whitelisting hides the status.
test.each([
  [{ ...network, disabled: true, suspended: true }, 'NON_WHITELISTED', 'Provider disabled'],
  [{ ...network, suspended: true }, 'NON_WHITELISTED', 'Network suspended'],
  [network, 'NON_WHITELISTED', 'Non whitelisted'],
  [network, 'AWAITING_FIRST_WITHDRAWAL', 'Waiting for Withdrawal'],
  [network, 'WHITELISTED', undefined],
  [{ ...network, whitelisting: false }, 'NON_WHITELISTED', undefined],
] as const)('on the network %j, labels an address with the status %s as "%s"', (config, status, text) => {
  expect(i18n.t(contactLabel(config, status)?.text ?? '') || undefined).toBe(text);
});
