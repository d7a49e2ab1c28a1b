/*
 * Checks how parseAmount turns an edit into an amount, with pasted texts, keys pressed one by one
 * and single edits of an existing amount. These tests go through amountAfter, which wraps the
 * shown text as the only previous text. The last test calls parseAmount directly, because fast
 * typing needs the preceding result as a second previous text.
 */
import { addCommas } from '@/utils/number_format';
import { parseAmount, parseShownText } from './parse_amount';

/** Returns the amount in a field after its text has changed, or "unchanged" if the field rejects the new text. */
function amountAfter(shown: string, text: string, { isFrench = false, caret, ...limits }: Options = {}) {
  const change = {
    text,
    caret,
    previousTexts: [parseShownText(shown)] as const,
    hasDecimalComma: () => isFrench,
  };
  // An emptied field gives '' here, not "unchanged", because ?? replaces only a missing result.
  return parseAmount(change, limits)?.amount ?? 'unchanged';
}
type Options = { isFrench?: boolean; caret?: number; decimals?: number; maxLength?: number };

test.each([
  // Columns: pasted text, amount on a phone with decimal points, amount on a phone with decimal commas.
  ['0,012', '0.012', '0.012'],
  [',5', '0.5', '0.5'],
  ['.5', '0.5', '0.5'],
  ['1,25', '1.25', '1.25'],
  ['1234,567', '1234.567', '1234.567'],
  ['1,234', '1234', '1.234'],
  ['1.234', '1.234', '1.234'],
  ['1,234.5', '1234.5', '1234.5'],
  ['1.234,5', '1234.5', '1234.5'],
  ['1\u00a0234,5\u00a0$', '1234.5', '1234.5'],
  ['CA$1,234.50', '1234.50', '1234.50'],
  [' $1,234.50 CAD\n', '1234.50', '1234.50'],
  ['1\u202f234,50 $ US', '1234.50', '1234.50'],
  ['1,234,567', '1234567', '1234567'],
  ['1.234.567', '1234567', '1234567'],
  ['0012', '12', '12'],
  ['12,', '12.', '12.'],
  ...[
    '-3',
    '1e3',
    '1E3',
    '1.5k',
    '1.5K',
    '50%',
    '50¢',
    '10 BTC 5',
    '1.2.3',
    '1,23,456',
    '1 2',
    'BTC',
    '٣',
  ].map((text) => [text, 'unchanged', 'unchanged']),
])(
  'reads the pasted text "%s" as %s, or as %s on a phone with decimal commas',
  (text = '', english, french) => {
    // The caret at the end makes the whole text count as inserted, so '77' is replaced and must
    // not affect the result.
    for (const shown of ['', '77']) {
      const caret = text.length;
      expect([
        amountAfter(shown, text, { caret }),
        amountAfter(shown, text, { caret, isFrench: true }),
      ]).toEqual([english, french]);
    }
  },
);

/**
 * Returns the amount after the user has pressed the given keys at the end of a field. The field updates its commas
 * after each key.
 */
function press(keys: string) {
  let amount = '';
  // Each key is appended to the regrouped amount, and a rejected key leaves the amount as it was,
  // so the "k" in "1k-2 3" has no effect on later keys.
  for (const key of keys) {
    const next = amountAfter(addCommas(amount), addCommas(amount) + key);
    if (next !== 'unchanged') amount = next;
  }
  return amount;
}

// A typed comma is read as the decimal point even though hasDecimalComma returns false: the keys
// "1,234" give 1.234, while the same text pasted gives 1234.
test.each([
  ['1,25', '1.25'],
  ['1,234', '1.234'],
  ['1234567,8', '1234567.8'],
  ['.5', '0.5'],
  ['1.2.3', '1.23'],
  ['1k-2 3', '123'],
  ['007', '7'],
])('reads the typed keys "%s" as the amount %s', (keys, amount) => {
  expect(press(keys)).toBe(amount);
});

// The caret matters when a selection is replaced: with caret 3, "1,5" is one new digit after "1,",
// which gives 15. Without it, the text would be parsed as pasted and give 1.5. For the length
// limit, "1,234,567.123456" has 16 characters, so 13 allows all but the last three decimals.
test.each<[string, string, string, string, Options?]>([
  ['deletes the last digit', '1,234', '1,23', '123'],
  ['deletes the first digit', '10,500', '0,500', '500'],
  ['deletes the decimal point', '1,234.5', '1,2345', '12345'],
  ['keeps the decimal point when the 0 before it is deleted', '0.5', '.5', '.5'],
  ['inserts a digit between others', '1,234', '1,9234', '19234'],
  ['ignores a second decimal point', '12.5', '1.2.5', '12.5'],
  ['replaces a selection with one digit', '1,234', '1,5', '15', { caret: 3 }],
  ['replaces the whole amount with a decimal point', '1,234', ',', '0.', { caret: 1 }],
  ['accepts two fast key presses as one change', '1,234', '1,23456', '123456'],
  ['accepts a decimal comma among fast key presses', '1,234', '1,234,5', '1234.5'],
  ['cuts off a digit beyond the allowed decimals', '0.12', '0.123', '0.12', { decimals: 2 }],
  ['cuts off all decimals if none are allowed', '0.', '0.5', '0.', { decimals: 0 }],
  [
    'keeps the excess decimals of an existing amount when its last digit is deleted',
    '0.1234',
    '0.123',
    '0.123',
    { decimals: 2 },
  ],
  [
    'rejects a digit beyond the maximum length',
    '1,234,567,890',
    '1,234,567,8901',
    'unchanged',
    { maxLength: 13 },
  ],
  [
    'cuts off the decimals of a pasted amount beyond the maximum length',
    '',
    '1234567.123456',
    '1234567.123',
    { maxLength: 13 },
  ],
])('%s', (_, shown, text, amount, options = {}) => {
  expect(amountAfter(shown, text, options)).toBe(amount);
});

test('reads the correct amount even if the user types faster than the field updates its commas', () => {
  const hasDecimalComma = () => false;
  // The formatted text comes first and the preceding result second, as previousTexts is ordered
  // latest first.
  const send = (text: string, shown: string, last?: ReturnType<typeof parseAmount>) =>
    parseAmount({ text, previousTexts: [parseShownText(shown), ...(last ? [last] : [])], hasDecimalComma });
  // The field already shows "12,345" when "1,23456" arrives. Only compared with the preceding text
  // "1,2345" is this a single added 6.
  const digit = send('1,2345', '1,234');
  expect(send('1,23456', '12,345', digit)?.amount).toBe('123456');
  // The preceding result remembers that its last comma was a point. Parsed as pasted text,
  // "1,234,567" would become 1234567.
  const comma = send('1,234,', '1,234');
  expect(send('1,234,5', '1,234.', comma)?.amount).toBe('1234.5');
  expect(
    send('1,234,567', '1,234.56', send('1,234,56', '1,234.5', send('1,234,5', '1,234.', comma)))?.amount,
  ).toBe('1234.567');
});
