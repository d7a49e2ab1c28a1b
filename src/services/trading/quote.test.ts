import { hasMoved } from './quote';

test.each([
  // US dollars and Canadian ones afterwards
  [900, 636.36, true],
  [900, 636.37, true],
  [900, 500, false],
  [900, 640, false],
  [800, 636.36, false],
  [1000, 500, false],
])('balances of %d and %d', (usd, cad, isMoved) => {
  const taken = { amount: '100', price: '1.365', fee: '0.1365', reservationId: '', at: 0 };
  expect(hasMoved(taken, { usd: 1000, cad: 500 }, { usd, cad })).toBe(isMoved);
});
