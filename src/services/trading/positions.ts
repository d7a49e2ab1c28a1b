import type { InstrumentConfig } from '@/config/web_config';
import { BigNumber } from '@/utils/decimal';
import { MathService } from '../math_service';
import { OmsService } from '../oms_service';
import { truncateDecimals } from './decimals';
import type { EnginePosition } from './engine_position';
import { OrderSide } from './order_vocabulary';

type Positions = readonly EnginePosition[] | null | undefined;

/** What of a position can be spent, or with the hold left in, what is owned; nothing while that is unknown. */
export const getAvailableBalance = (
  position?: EnginePosition,
  decimals?: number,
  subtractHold = true,
): string | undefined =>
  position?.Amount === undefined
    ? undefined
    : MathService.subtract(position.Amount, subtractHold ? position.Hold : 0, decimals);

/** What can be spent of a product, by what the account holds. */
export const getSpendable = (positions: Positions, productId?: number, decimals?: number) =>
  getAvailableBalance(
    positions?.findLast((position) => position.ProductId === productId),
    decimals,
  );

type Pair = Pick<InstrumentConfig, 'product1Id' | 'product2Id'>;

/** What can be spent of an instrument's two products; each is absent while it is unknown. */
export type Balances = { base?: BigNumber; quote?: BigNumber };

export function getBalances(positions: Positions, { product1Id, product2Id }: Pair): Balances {
  const amountOf = (productId: number) => {
    const amount = getSpendable(positions, productId);
    return amount === undefined ? undefined : new BigNumber(amount);
  };
  return { base: amountOf(product1Id), quote: amountOf(product2Id) };
}

/** A buy pays with the money, a sale with the asset. */
export const spentBy = (side: OrderSide, balances?: Balances) =>
  side === OrderSide.Buy ? balances?.quote : balances?.base;

/** As `getBalances`, in numbers: 0 for what is unknown. */
export const getPositionForInstrument = (positions: Positions, { product1Id, product2Id }: Pair) => ({
  positionProduct1: Number(getSpendable(positions, product1Id) ?? 0),
  positionProduct2: Number(getSpendable(positions, product2Id) ?? 0),
});

/** As `getPositionForInstrument`, with the names of the products. */
export function getInstrumentBalances(positions: Positions, product1Id: number, product2Id: number) {
  if (!positions?.length) return undefined;
  const balanceOf = (id: number) => {
    const name = positions.findLast(({ ProductId }) => ProductId === id)?.ProductSymbol ?? '';
    return { id, name, balance: Number(getSpendable(positions, id) ?? 0) };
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
    Amount: position.Amount === undefined ? undefined : truncateDecimals(position.Amount, decimals),
    Hold: truncateDecimals(position.Hold, decimals),
  };
}

export const formatPositions = (positions: Parameters<typeof formatPositionsK>[0]) =>
  formatPositionsK(positions, formatPosition);
