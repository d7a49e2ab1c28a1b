import type { InstrumentConfig } from '@/config/web_config';
import { BigNumber } from '@/utils/decimal';
import { MathService } from '../math_service';
import type { EnginePosition } from './engine_position';
import { OrderSide } from './order_vocabulary';

export type Positions = readonly EnginePosition[] | null | undefined;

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
