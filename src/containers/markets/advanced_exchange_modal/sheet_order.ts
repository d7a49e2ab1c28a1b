import type { InstrumentConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { calculateVolume } from '@/services/trading/book';
import { cutToSteps, getInstrumentDecimals } from '@/services/trading/decimals';
import { quantityOfTotal, totalOfQuantity } from '@/services/trading/market_order';
import { getMarketPriceForPrimaryProduct } from '@/services/trading/market_price';
import { amountsOf, type OrderAmount } from '@/services/trading/order_amounts';
import {
  EMPTY_AMOUNTS,
  FIRST_CHOICES,
  levelsFor,
  type OrderEntry,
  orderWorth,
} from '@/services/trading/order_entry';
import { getValueForFieldNumber } from '@/services/trading/order_input';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import type { TextKey } from '@/translations';
import { type BigNumber, decimalOrZero } from '@/utils/decimal';

/** An order as it is typed; `total` is the money of a market order, which may be what the person has set. */
export type SheetOrder = OrderEntry & { total: string; isTotalSet: boolean };

/** What it depends on, as it is now. */
export type SheetMarket = {
  instrument: Pick<InstrumentConfig, 'quantityIncrement' | 'priceIncrement' | 'minimumQuantity'>;
  levels: readonly Level2Row[];
  /** What trailing orders are measured from. */
  pegged: number;
  /** What there is to spend of both products. */
  balances: { base: BigNumber; quote: BigNumber };
};

export const emptyOrder = (type: OrderType, side: OrderSide): SheetOrder => ({
  ...EMPTY_AMOUNTS,
  ...FIRST_CHOICES,
  total: '',
  isTotalSet: false,
  type,
  side,
});

/** The size as it is typed or worked out; a market order's money follows from it. */
export function withSize(order: SheetOrder, size: string, { instrument, levels }: SheetMarket): SheetOrder {
  const { priceDecimals = 0 } = getInstrumentDecimals(instrument) ?? {};
  const worth = totalOfQuantity(decimalOrZero(size), levelsFor(order.side, levels));
  return { ...order, isTotalSet: false, size, total: worth?.gt(0) ? worth.dp(priceDecimals).toFixed() : '' };
}

/** The money that a market order is to take, and the size that the book gives for it. */
export function withTotal(order: SheetOrder, total: string, { instrument, levels }: SheetMarket): SheetOrder {
  const size = quantityOfTotal(decimalOrZero(total), levelsFor(order.side, levels));
  return { ...order, isTotalSet: true, total, size: size?.gt(0) ? cutToSteps(size, instrument) : '' };
}

/** A sale takes a part of the asset; a buy takes one of the money, which only a market order can turn into a size. */
export function withPart(order: SheetOrder, part: number, market: SheetMarket): SheetOrder {
  const { base, quote } = market.balances;
  if (order.side === OrderSide.Sell)
    return withSize(order, cutToSteps(base.times(part), market.instrument), market);
  if (order.type !== OrderType.Market) return order;
  const { priceDecimals } = getInstrumentDecimals(market.instrument) ?? {};
  return withTotal(order, getValueForFieldNumber(quote.times(part).toFixed(), priceDecimals), market);
}

/** What the order costs or brings, exactly; nothing where the book holds less than a market order. */
export const totalOf = (order: SheetOrder, { levels, pegged }: SheetMarket): BigNumber | undefined =>
  order.type === OrderType.Market
    ? totalOfQuantity(decimalOrZero(order.size), levelsFor(order.side, levels))
    : orderWorth(order, pegged);

/** With which price the engine is asked for its fee; by default it is the market's. */
export function feePrice(order: SheetOrder, { levels }: SheetMarket): string | number | undefined {
  const size = decimalOrZero(order.size).toNumber();
  if (order.type === OrderType.Market)
    return getMarketPriceForPrimaryProduct(size, levelsFor(order.side, levels));
  if (order.type === OrderType.Limit) return order.limitPrice || 0;
  return order.type === OrderType.Stop ? order.stopPrice || 0 : undefined;
}

/** What comes in once the fee is taken. */
export const receivedOf = (
  order: SheetOrder,
  market: SheetMarket,
  fee: BigNumber.Value,
): BigNumber | undefined =>
  (order.side === OrderSide.Buy ? decimalOrZero(order.size) : totalOf(order, market))?.minus(fee);

/** Why the order can't go, where that isn't plain from the fields. */
function problemOf(order: SheetOrder, market: SheetMarket): TextKey | undefined {
  const { base, quote } = market.balances;
  const size = decimalOrZero(order.size);
  if (size.gt(calculateVolume(levelsFor(order.side, market.levels)))) return 'simple_trading:exceeds_limit';
  const isDear = order.side === OrderSide.Buy ? totalOf(order, market)?.gt(quote) : size.gt(base);
  return isDear ? 'simple_trading:insufficient_funds' : undefined;
}

export const buttonText = (order: SheetOrder, market: SheetMarket): TextKey =>
  problemOf(order, market) ??
  (order.side === OrderSide.Buy
    ? 'advanced_trading:exchange_modal.buy_order'
    : 'advanced_trading:exchange_modal.sell_order');

/** An offset may be missing, and so may what others see of a reserve order. */
const isAmountFine = (order: SheetOrder) => (name: OrderAmount) => {
  const amount = decimalOrZero(order[name]);
  if (name === 'limitOffset') return true;
  if (name !== 'displayQuantity') return amount.gt(0);
  return order[name] === '' || (amount.gt(0) && amount.lte(decimalOrZero(order.size)));
};

export function canPlace(order: SheetOrder, market: SheetMarket): boolean {
  const size = decimalOrZero(order.size);
  return (
    size.gt(0) &&
    size.gte(market.instrument.minimumQuantity) &&
    amountsOf(order.type).every(isAmountFine(order)) &&
    !problemOf(order, market)
  );
}
