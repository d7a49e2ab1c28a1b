import type { InstrumentConfig } from '@/config/web_config';
import { getSpendable, type Positions } from '../positions';

type Pair = Pick<InstrumentConfig, 'product1Id' | 'product2Id'>;

/** Returns the spendable balances of an instrument's two products as plain numbers. An unknown balance is 0. */
export const getPositionForInstrument = (positions: Positions, { product1Id, product2Id }: Pair) => ({
  positionProduct1: Number(getSpendable(positions, product1Id) ?? 0),
  positionProduct2: Number(getSpendable(positions, product2Id) ?? 0),
});

/** Like `getPositionForInstrument`, but also returns the ids and symbols of the products. */
export function getInstrumentBalances(positions: Positions, product1Id: number, product2Id: number) {
  if (!positions?.length) return undefined;
  const balanceOf = (id: number) => {
    const name = positions.findLast(({ ProductId }) => ProductId === id)?.ProductSymbol ?? '';
    return { id, name, balance: Number(getSpendable(positions, id) ?? 0) };
  };
  return { p1: balanceOf(product1Id), p2: balanceOf(product2Id) };
}
