import { addCommas } from '@/utils/number_format';
import { heldText, parseAmount } from './parse_amount';

/** What a field holds after a change; the text that it showed if nothing could be read. */
function after(shown: string, text: string, { isFrench = false, caret, ...limits }: Options = {}) {
  const change = { text, caret, held: [heldText(shown)] as const, hasDecimalComma: () => isFrench };
  return parseAmount(change, limits)?.amount ?? 'unchanged';
}
type Options = { isFrench?: boolean; caret?: number; decimals?: number; maxLength?: number };

test.each([
  // pasted, in English, in Canadian French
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
])('"%s" pasted is %s, and %s where commas are decimal', (text = '', english, french) => {
  for (const shown of ['', '77']) {
    const caret = text.length;
    expect([after(shown, text, { caret }), after(shown, text, { caret, isFrench: true })]).toEqual([
      english,
      french,
    ]);
  }
});

/** The amounts that follow from pressing these keys at the end of a field, which shows its commas in time. */
function press(keys: string) {
  let amount = '';
  for (const key of keys) {
    const next = after(addCommas(amount), addCommas(amount) + key);
    if (next !== 'unchanged') amount = next;
  }
  return amount;
}

test.each([
  ['1,25', '1.25'],
  ['1,234', '1.234'],
  ['1234567,8', '1234567.8'],
  ['.5', '0.5'],
  ['1.2.3', '1.23'],
  ['1k-2 3', '123'],
  ['007', '7'],
])('"%s" typed is %s', (keys, amount) => {
  expect(press(keys)).toBe(amount);
});

test.each<[string, string, string, string, Options?]>([
  ['less its last digit', '1,234', '1,23', '123'],
  ['less its first', '10,500', '0,500', '500'],
  ['less its point', '1,234.5', '1,2345', '12345'],
  ['a point that is left', '0.5', '.5', '.5'],
  ['a digit between the others', '1,234', '1,9234', '19234'],
  ['a second point', '12.5', '1.2.5', '12.5'],
  ['a key over a selection', '1,234', '1,5', '15', { caret: 3 }],
  ['a key over all', '1,234', ',', '0.', { caret: 1 }],
  ['two fast keys', '1,234', '1,23456', '123456'],
  ['a point among them', '1,234', '1,234,5', '1234.5'],
  ['too many decimals', '0.12', '0.123', '0.12', { decimals: 2 }],
  ['no decimals at all', '0.', '0.5', '0.', { decimals: 0 }],
  ['more decimals than can be typed, less one', '0.1234', '0.123', '0.123', { decimals: 2 }],
  ['no room', '1,234,567,890', '1,234,567,8901', 'unchanged', { maxLength: 13 }],
  ['no room for all decimals', '', '1234567.123456', '1234567.123', { maxLength: 13 }],
])('%s', (_, shown, text, amount, options = {}) => {
  expect(after(shown, text, options)).toBe(amount);
});

test('a key that comes before the new commas are shown is compared with the last text', () => {
  const hasDecimalComma = () => false;
  const send = (text: string, shown: string, last?: ReturnType<typeof parseAmount>) =>
    parseAmount({ text, held: [heldText(shown), ...(last ? [last] : [])], hasDecimalComma });
  const digit = send('1,2345', '1,234');
  expect(send('1,23456', '12,345', digit)?.amount).toBe('123456');
  const comma = send('1,234,', '1,234');
  expect(send('1,234,5', '1,234.', comma)?.amount).toBe('1234.5');
  expect(
    send('1,234,567', '1,234.56', send('1,234,56', '1,234.5', send('1,234,5', '1,234.', comma)))?.amount,
  ).toBe('1234.567');
});
