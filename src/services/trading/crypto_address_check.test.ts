import { addressProblem, isTagMissing, tagFor } from './crypto_address_check';

const INVALID = 'send_receive:invalid_address';
const ETHER = '/^0x[0-9a-f]{40}$/i';
const ADDRESS = '0x52908400098527886E0F7030069857D2E4169EE7';

test.each([
  // Columns: regular expression that the network's addresses must match, symbol of the asset, address, expected error.
  [ETHER, 'USDC', ADDRESS, undefined],
  [ETHER, 'USDC', `${ADDRESS}0`, INVALID],
  [ETHER, 'USDC', '', undefined],
  ['/abc/', 'BTC', 'xABCx', INVALID],
  ['/abc/i', 'BTC', 'xABCx', undefined],
  ['/b/y', 'BTC', 'ab', INVALID],
  ['/^a\\/b$/', 'BTC', 'a/b', undefined],
  // An invalid regular expression can't be used for a check, so every address is accepted.
  ['/(/', 'BTC', 'anything', undefined],
  ['^0x$', 'BTC', 'anything', undefined],
  ['/a/ii', 'BTC', 'anything', undefined],
  ['/(/', 'HBAR', '0.0.123-abcde', 'send_receive:hbar_error'],
  // If the network has no regular expression, the app checks the address with its own rules for the asset. It has no
  // rules for ATOM, so it accepts every address.
  [undefined, 'btc', ADDRESS, INVALID],
  [undefined, 'ATOM', 'anything', undefined],
  [undefined, 'HBAR', '0.0.123-abcde', 'send_receive:hbar_error'],
  // The user has copied a memo together with the address.
  ['/^0\\.0\\.\\d{3,10}/', 'HBAR', '0.0.12345 678', INVALID],
])(
  'checks with the pattern %s and the asset %s whether the address "%s" is valid',
  (addressValidatorRegex, symbol, address, problem) => {
    expect(addressProblem(address, symbol, { addressValidatorRegex })).toBe(problem);
  },
);

test('returns the same result for every check of an address, even if the pattern has the flag "g"', () => {
  // With the flag "g", a regular expression remembers its last match and continues the next search from there. The
  // second check of the same address would therefore fail.
  const network = { addressValidatorRegex: '/^0x/g' };
  expect([1, 2, 3].map(() => addressProblem(ADDRESS, 'ETH', network))).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

const VALID_ADDRESSES = [
  ['BTC', '1A1zP1eP5QGefi2DMPTfTL5SLmv7DivfNa'],
  ['BTC', '3J98t1WpEZ73CNmQviecrnyiWrnqRhWNLy'],
  ['BTC', 'BC1QW508D6QEJXTDG4Y5R3ZARVARY0C5XW7KV8F3T4'],
  ['BTC', 'bc1p0xlxvlhemja6c4dqv22uapctqupfhlxm9h8z3k2e72q4k9hcz7vqzk5jj0'],
  ['LTC', 'LVqkTUFHKx49pq6TpdGNP3hPktoamyQPL8'],
  ['LTC', 'MJWxRgqrkJyuThNdsTw1MJEy1uKU77DVNa'],
  ['LTC', 'ltc1qw3mxp8y789h2rm90m7hjq3zh6zur5vu0j9sf2v'],
  ['DOT', '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5'],
  ['DOGE', 'DFktjWt6YhiP72auP5GdenoERpAbvwuyQR'],
  ['DASH', 'XmJe2WbMD12gixztWNbHxZKRP21zdMEPFV'],
  ['TRX', 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t'],
  ['XRP', 'rHb9CJAWyB4rj91VRWn96DkukG4bwdtyTh'],
  ['ETH', '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed'],
] as const;

test.each(VALID_ADDRESSES)('accepts the %s address %s', (symbol, address) => {
  expect(addressProblem(address, symbol, {})).toBeUndefined();
});

test.each(VALID_ADDRESSES)('rejects the %s address %s if it contains a typing error', (symbol, address) => {
  const slip = address.at(-3) === 'a' ? 'b' : 'a';
  const wrong = [
    address.slice(0, -3) + slip + address.slice(-2),
    address.slice(0, -1),
    `${address}1`,
    'rubbish',
  ];
  for (const text of wrong) expect([text, addressProblem(text, symbol, {})]).toEqual([text, INVALID]);
});

test.each([...new Set(VALID_ADDRESSES.map(([symbol]) => symbol))])(
  'rejects an address of a different asset for %s',
  (symbol) => {
    const address =
      symbol === 'LTC' ? 'DFktjWt6YhiP72auP5GdenoERpAbvwuyQR' : 'LVqkTUFHKx49pq6TpdGNP3hPktoamyQPL8';
    expect(addressProblem(address, symbol, {})).toBe(INVALID);
  },
);

test.each([
  ['ETH', {}],
  ['ATOM', {}],
  ['USDC', { addressValidatorRegex: ETHER }],
])('rejects an Ethereum address with a wrong checksum for %s', (symbol, network) => {
  const right = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
  const inCapitals = `0x${right.slice(2).toUpperCase()}`;
  for (const address of [right, right.toLowerCase(), inCapitals])
    expect(addressProblem(address, symbol, network)).toBeUndefined();
  expect(addressProblem(right.replace('aAeb', 'AAeb'), symbol, network)).toBe(INVALID);
});

test.each([
  ['ADDRESS_AND_DESTINATION_TAG', '', true],
  ['ADDRESS_AND_DESTINATION_TAG', '  ', true],
  ['ADDRESS_AND_DESTINATION_TAG', '0', false],
  ['ADDRESS_AND_MEMO', '', false],
  ['ADDRESS_ONLY', '', false],
] as const)('checks whether a destination tag is missing: %s with "%s"', (templateForm, tag, isMissing) => {
  expect(isTagMissing(tag, { templateForm })).toBe(isMissing);
});

test.each([
  ['ADDRESS_AND_DESTINATION_TAG', ' 123 456 ', '123456'],
  ['ADDRESS_AND_MEMO', ' for Zoe ', 'for Zoe'],
  ['ADDRESS_ONLY', '123', ''],
] as const)('for the address type %s, converts the tag or memo "%s" to "%s"', (templateForm, tag, sent) => {
  expect(tagFor({ templateForm }, tag)).toBe(sent);
});
