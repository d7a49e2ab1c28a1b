/*
 * Turns one transaction into the symbols, amounts and decimals that the details sheet shows.
 * Trades take their symbols from the instrument and other transactions from the product, with CAD
 * as the quote symbol.
 */
import { OmsService } from '@/services/oms_service';
import { getDecimalsFromIncrement } from '@/services/trading/decimals';
import { FEE_DIGITS } from '@/services/trading/order_fee';
import { decimalOrZero } from '@/utils/decimal';
import { type TransactionSide, TransactionType } from '@/utils/transaction_vocabulary';

/**
 * One transaction of the user. Trades have an instrument and a quantity, while all other transactions have a product
 * and an amount.
 */
export type OrderDetailsData = {
  instrument?: { id: number; product1?: { name: string }; product2?: { name: string } };
  product?: { name: string };
  quantity?: number;
  amount?: number;
  price?: number;
  fee?: number;
  feeAmt?: number;
  side?: TransactionSide;
  type?: number;
  status?: number;
  datetime?: string | number;
};

const CAD = 'CAD';

/** Returns the amounts of a transaction with their symbols and decimals. */
export function figuresOf({ instrument, product, price, side, type, ...data }: OrderDetailsData) {
  const symbol = (instrument ? instrument.product1?.name : product?.name) ?? '';
  const quoteSymbol = (instrument ? instrument.product2?.name : CAD) ?? '';
  const asset = OmsService.getProduct(symbol);
  const market = OmsService.getInstrument(instrument?.id);

  // `||` also skips a quantity of 0, so `amount` is used then. The fee falls back in the same way.
  const amount = decimalOrZero(data.quantity || data.amount);
  const fee = decimalOrZero(data.fee || data.feeAmt);
  const isTransfer = type === TransactionType.Transfer;
  const isSale = side === 'Sell';
  // The first matching case decides. Selling 2 at 100 with a fee of 3 gives 197, and buying 2 with
  // a fee of 0.1 gives 1.9. A transfer ignores the fee, and a sale without a price gives 0.
  const total = () => {
    if (isTransfer) return amount;
    if (isSale) return price ? decimalOrZero(data.quantity).times(price).minus(fee) : decimalOrZero(0);
    return side === 'Buy' ? amount.minus(fee) : amount.plus(fee);
  };
  return {
    asset,
    symbol,
    quoteSymbol,
    feeSymbol: isSale ? quoteSymbol : symbol,
    isTransfer,
    amount,
    fee,
    total: total(),
    decimalPlaces: asset?.decimalPlaces ?? FEE_DIGITS,
    priceDecimals: market ? getDecimalsFromIncrement(market.priceIncrement) : FEE_DIGITS,
  };
}
