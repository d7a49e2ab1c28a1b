/*
 * Checks that `parseAddress` joins lines which each contain a letter, but separates them with a
 * space when one has only digits. Each row holds title, pasted text and expected result.
 */
import { parseAddress } from './address_input';

test.each([
  ['removes spaces around a pasted address', ' \r\n rHb9CJAW \n', 'rHb9CJAW'],
  ['joins an address that was pasted in two lines', '0x5aAeb605\r\n  3F3E94C9', '0x5aAeb6053F3E94C9'],
  [
    'keeps a memo on the second line apart, because joining them would result in another account',
    '0.0.12345\n678',
    '0.0.12345 678',
  ],
  ['keeps a destination tag on the second line apart from the address', 'rHb9CJAW\n12345', 'rHb9CJAW 12345'],
])('%s', (_, pasted, address) => {
  expect(parseAddress(pasted)).toBe(address);
});
