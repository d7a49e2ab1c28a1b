import type { InstrumentConfig } from '@/config/web_config';
import { BigNumber } from '@/utils/decimal';
import { OmsService } from '../oms_service';
import type { EnginePosition } from './engine_position';
import { OrderSide } from './order_vocabulary';

export type Positions = readonly EnginePosition[] | null | undefined;

/**
 * Returns the balance that the user can spend. If `subtractHold` is false, also includes the amount on hold. Returns
 * undefined if the balance is unknown.
 */
export function getAvailableBalance(
  position?: EnginePosition,
  decimals = 20,
  subtractHold = true,
): string | undefined {
  if (position?.Amount === undefined) return undefined;
  const { ProductId, Amount, Hold } = position;
  const received = new BigNumber(Amount);
  const balance = received.minus(subtractHold ? Hold : 0).dp(decimals);
  return cutUncertainDecimals(balance, ProductId, received).toFixed();
}

/** Number of digits that are always correct in a received number. */
const CERTAIN_DIGITS = 15;

/**
 * Removes decimals that may be wrong. A number can't hold all digits of an amount such as 888,888,888.12345678 SHIB,
 * and may be higher than the amount. The exchange would then refuse to send the whole balance.
 */
function cutUncertainDecimals(balance: BigNumber, productId: number, received: BigNumber): BigNumber {
  const { decimalPlaces = 0 } = OmsService.getProduct(productId) ?? {};
  const isExact = received.shiftedBy(decimalPlaces).lte(Number.MAX_SAFE_INTEGER);
  const decimals = Math.max(CERTAIN_DIGITS - 1 - (received.e ?? 0), 0);
  return isExact ? balance : balance.dp(decimals);
}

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
