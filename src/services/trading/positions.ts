import type { InstrumentConfig } from '@/config/web_config';
import { BigNumber } from '@/utils/decimal';
import { MathService } from '../math_service';
import { OmsService } from '../oms_service';
import { truncateDecimals } from './decimals';
import type { EnginePosition } from './engine_position';
import { OrderSide } from './order_vocabulary';

type Positions = readonly EnginePosition[] | null | undefined;

/**
 * Returns the balance that the user can spend. If `subtractHold` is false, also includes the amount on hold. Returns
 * undefined if the balance is unknown.
 */
export const getAvailableBalance = (
  position?: EnginePosition,
  decimals?: number,
  subtractHold = true,
): string | undefined =>
  position?.Amount === undefined
    ? undefined
    : MathService.subtract(position.Amount, subtractHold ? position.Hold : 0, decimals);

/** Returns how much of a product the account can spend. */
export const getSpendable = (positions: Positions, productId?: number, decimals?: number) =>
  getAvailableBalance(
    positions?.findLast((position) => position.ProductId === productId),
    decimals,
  );

type Pair = Pick<InstrumentConfig, 'product1Id' | 'product2Id'>;

/** Spendable balances of an instrument's two products. Undefined if unknown. */
export type Balances = { base?: BigNumber; quote?: BigNumber };

export function getBalances(positions: Positions, { product1Id, product2Id }: Pair): Balances {
  const amountOf = (productId: number) => {
    const amount = getSpendable(positions, productId);
    return amount === undefined ? undefined : new BigNumber(amount);
  };
  return { base: amountOf(product1Id), quote: amountOf(product2Id) };
}

/** Returns the balance that an order spends: money for a buy, or the asset for a sell. */
export const getSpentBalance = (side: OrderSide, balances?: Balances) =>
  side === OrderSide.Buy ? balances?.quote : balances?.base;

/** Like `getBalances`, but returns plain numbers instead of `BigNumber` objects, and 0 for an unknown balance. */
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
