import { OmsService } from '../../oms_service';
import type { EnginePosition } from '../engine_position';
import { truncateDecimals } from './truncate_decimals';

/** Formats the positions of configured products. Leaves out positions of unknown products. */
export function formatPositionsK<Result>(
  positions: readonly (EnginePosition | readonly EnginePosition[])[],
  format: (position: EnginePosition) => Result,
): Result[] {
  const configured = OmsService.productsListById;
  return (positions.flat() as EnginePosition[]).filter((p) => configured.has(p.ProductId)).map(format);
}

export const formatPositionShort = (position: EnginePosition): EnginePosition => ({ ...position });

/** Returns a copy of the position, rounded down to the decimals of its product. */
export function formatPosition(position: EnginePosition): EnginePosition {
  const decimals = OmsService.getProductDecimals(position.ProductId) ?? 0;
  return {
    ...position,
    Amount: position.Amount === undefined ? undefined : truncateDecimals(position.Amount, decimals),
    Hold: truncateDecimals(position.Hold, decimals),
  };
}

export const formatPositions = (positions: Parameters<typeof formatPositionsK>[0]) =>
  formatPositionsK(positions, formatPosition);
