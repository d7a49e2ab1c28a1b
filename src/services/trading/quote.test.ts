import { getCadAmounts, matchesQuote, type Quote } from './quote';

test.each([
  // Columns: balances in USD and CAD after the conversion, and whether these balances match the quote.
  ['900', '636.36', true],
  ['900', '636.37', true],
  ['900', '500', false],
  ['900', '640', false],
  ['800', '636.36', false],
  ['1000', '500', false],
  ['900', 'NaN', false],
])(
  'checks whether the balances after a conversion, %s USD and %s CAD, match the quote: %p',
  (usd, cad, isMoved) => {
    const taken = { amount: '100', price: '1.365', fee: '0.1365', reservationId: '', receivedAt: 0 };
    expect(matchesQuote(taken, { usd: '1000', cad: '500' }, { usd, cad })).toBe(isMoved);
  },
);

test.each([
  // Columns: amount in USD, its value in CAD, the fee, and the value after deduction of the fee.
  ['500', '688.95', '0.6889', '688.2611'],
  ['725.74', '999.9971', '0.9999', '998.9972'],
  ['3', '4.1337', '0.0041', '4.1296'],
  ['0.01', '0.0137', '0', '0.0137'],
])('shows amounts of a quote that add up, with at most four decimals: %s USD', (amount, ...expected) => {
  const fee = String(Number(amount) * 0.0013779);
  const { exchanged, fee: shownFee, total } = getCadAmounts({ amount, price: '1.3779', fee } as Quote);
  expect([exchanged, shownFee, total].map(String)).toEqual(expected);
});
