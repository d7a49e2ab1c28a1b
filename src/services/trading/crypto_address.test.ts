import { ADDRESS_FORMATS, addressInKey, shortenAddress } from './crypto_address';

type Pattern = Parameters<typeof addressInKey>[1]['depositKeyPattern'];

test.each<[string, Pattern, string[]]>([
  ['old:new', ['LEGACY', 'SEGWIT'], ['old', 'new']],
  ['new:old', ['SEGWIT', 'LEGACY'], ['old', 'new']],
  ['old', ['LEGACY', 'SEGWIT'], ['old', '']],
  ['bitcoincash:qr6m', ['DEFAULT'], ['bitcoincash:qr6m', 'bitcoincash:qr6m']],
])('splits the deposit key "%s" into addresses with the formats %p', (key, depositKeyPattern, addresses) => {
  expect(ADDRESS_FORMATS.map((format) => addressInKey(key, { depositKeyPattern }, format))).toEqual(
    addresses,
  );
});

test('shortens long addresses in the middle', () => {
  expect(shortenAddress('a'.repeat(28), 28, 14, 13)).toHaveLength(28);
  expect(shortenAddress(`0x52908400098527${'.'.repeat(13)}0069857D2E4169EE7`, 28, 14, 13)).toBe(
    '0x529084000985..857D2E4169EE7',
  );
});
