import type { InstrumentConfig } from '@/config/web_config';
import { MathService } from '../math_service';
import { OmsService } from '../oms_service';
import type { EnginePosition } from '../session_callbacks';
import { truncateDecimals } from './decimals';

type Positions = readonly EnginePosition[] | null | undefined;

/** What of a position can be spent, or with the hold left in, what is owned. */
export const getAvailableBalance = (
  position?: EnginePosition,
  decimals?: number,
  subtractHold = true,
): string =>
  position ? MathService.subtract(position.Amount, subtractHold ? position.Hold : 0, decimals) : '0';

const findPosition = (positions: Positions, productId: number) =>
  positions?.findLast((position) => position.ProductId === productId);

/** What can be spent of an instrument's two products. */
export const getPositionForInstrument = (
  positions: Positions,
  { product1Id, product2Id }: Pick<InstrumentConfig, 'product1Id' | 'product2Id'>,
) => ({
  positionProduct1: Number(getAvailableBalance(findPosition(positions, product1Id))),
  positionProduct2: Number(getAvailableBalance(findPosition(positions, product2Id))),
});

/** As `getPositionForInstrument`, with the names of the products. */
export function getInstrumentBalances(positions: Positions, product1Id: number, product2Id: number) {
  if (!positions?.length) return undefined;
  const balanceOf = (id: number) => {
    const position = findPosition(positions, id);
    return { id, name: position?.ProductSymbol ?? '', balance: Number(getAvailableBalance(position)) };
  };
  return { p1: balanceOf(product1Id), p2: balanceOf(product2Id) };
}

/** The positions of configured products, each through the formatter. */
export function formatPositionsK<Result>(
  positions: readonly (EnginePosition | readonly EnginePosition[])[],
  format: (position: EnginePosition) => Result,
): Result[] {
  const configured = OmsService.productsListById;
  return (positions.flat() as EnginePosition[]).filter((p) => configured.has(p.ProductId)).map(format);
}

export const formatPositionShort = (position: EnginePosition): EnginePosition => ({ ...position });

/** A copy that is cut to the product's decimals. */
export function formatPosition(position: EnginePosition): EnginePosition {
  const decimals = OmsService.getProductDecimals(position.ProductId) ?? 0;
  return {
    ...position,
    Amount: truncateDecimals(position.Amount, decimals),
    Hold: truncateDecimals(position.Hold, decimals),
  };
}

export const formatPositions = (positions: Parameters<typeof formatPositionsK>[0]) =>
  formatPositionsK(positions, formatPosition);
