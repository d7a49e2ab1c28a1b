import { parseAddress } from './address_input';

test.each([
  ['an address with blanks around it', ' \r\n rHb9CJAW \n', 'rHb9CJAW'],
  ['one in two lines', '0x5aAeb605\r\n  3F3E94C9', '0x5aAeb6053F3E94C9'],
  ['one with its memo below, which would name another account', '0.0.12345\n678', '0.0.12345 678'],
  ['one with its tag below', 'rHb9CJAW\n12345', 'rHb9CJAW 12345'],
])('%s', (_, pasted, address) => {
  expect(parseAddress(pasted)).toBe(address);
});
