import type { SizedOrder } from '@/services/trading/engine_order';
import { stillHidden } from './edited_order';

test.each<[string, shown: number, open: number, changed: string, string | undefined]>([
  ['a reserve order goes on showing its part', 0.5, 2, '3', '0.5'],
  ['one that shows all of what is left is a plain one', 2, 2, '3', undefined],
  ['so is one made smaller than its part', 0.5, 2, '0.5', undefined],
])('%s', (_, DisplayQuantity, Quantity, changed, expected) => {
  const stored = { DisplayQuantity, Quantity } as SizedOrder;
  expect(stillHidden(stored, { Quantity: changed })?.DisplayQuantity).toBe(expected);
});
