import type { SizedOrder } from '@/services/trading/engine_order';
import { getDisplayQuantity } from './edited_order';

test.each<[string, shown: number, open: number, changed: string, string | undefined]>([
  ['keeps a part of a reserve order hidden', 0.5, 2, '3', '0.5'],
  ['hides no part of a fully visible order', 2, 2, '3', undefined],
  ['hides no part if the order becomes smaller than its visible part', 0.5, 2, '0.5', undefined],
])('when the user changes an open order, the app %s', (_, DisplayQuantity, Quantity, changed, expected) => {
  const stored = { DisplayQuantity, Quantity } as SizedOrder;
  expect(getDisplayQuantity(stored, { Quantity: changed })?.DisplayQuantity).toBe(expected);
});
