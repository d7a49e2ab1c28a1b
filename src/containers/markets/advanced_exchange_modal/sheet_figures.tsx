/*
 * Works out and shows what a typed order comes to: the price for a market order, then the total,
 * the fee and the amount received. Everything is derived anew on each render from the props;
 * nothing is stored here. The size leads to the price and the total, while the fee comes from the
 * engine's answer and in turn decides the received amount. One formatter turns each value into
 * text with its symbol, or into UNKNOWN_AMOUNT where there is no usable number.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { scaleHeight } from '@/platform/scale';
import { MathService } from '@/services/math_service';
import { getInstrumentDecimals } from '@/services/trading/decimals';
import { getMarketPriceForPrimaryProduct } from '@/services/trading/market_price';
import { levelsFor } from '@/services/trading/order_entry';
import { isFeeOf, UNKNOWN_AMOUNT } from '@/services/trading/order_fee';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { type BigNumber, decimal, decimalOrZero } from '@/utils/decimal';
import { OrderFigure } from '../order_parts/order_figure';
import { receivedOf, totalOf } from './sheet_order';
import type { AdvancedExchangeProps } from './sheet_props';
import type { useSheetOrder } from './use_sheet_order';

type Props = Pick<AdvancedExchangeProps, 'abbreviation1' | 'abbreviation2'> &
  Pick<ReturnType<typeof useSheetOrder>, 'order' | 'market' | 'fees' | 'asked'>;

/** What the order comes to. */
export const SheetFigures = observer((props: Props) => {
  const { order, market, fees, asked, abbreviation1, abbreviation2 } = props;
  const { quantityDecimals = 0, priceDecimals = 0 } = getInstrumentDecimals(market.instrument) ?? {};
  const isBuy = order.side === OrderSide.Buy;
  // A buy brings in the asset and a sale the currency. The fee carries the same symbol because
  // receivedOf subtracts it from that amount.
  const income = isBuy ? abbreviation1 : abbreviation2;
  const size = decimalOrZero(order.size);
  const price = size.gt(0)
    ? getMarketPriceForPrimaryProduct(size.toNumber(), levelsFor(order.side, market.levels))
    : 0;

  // before there is an order there is no fee; after that it is unknown until the engine has told
  const answer = asked && isFeeOf(asked.request, fees.answer?.quote.request) ? fees.answer : undefined;
  // An answer that belongs to another request leaves this undefined, so the fee and the received
  // amount both show as unknown instead of using an outdated fee.
  const fee = size.gt(0) ? answer?.fee : '0';
  const received = fee === undefined ? undefined : receivedOf(order, market, fee);
  // Negative amounts count as unknown too: a size of 0.001 with a fee of 0.002 would leave -0.001,
  // which isn't shown as a number.
  const shown = (value: BigNumber.Value | undefined, symbol: string, decimals: number, padded?: number) => {
    const amount = decimal(value);
    const isKnown = amount.isFinite() && !amount.isNegative();
    return `${isKnown ? MathService.toFormat(amount, decimals, padded) : UNKNOWN_AMOUNT} ${symbol}`;
  };
  return (
    <View style={styles.rows}>
      {order.type === OrderType.Market ? (
        <OrderFigure
          title="advanced_trading:market_price"
          value={shown(price, abbreviation2, priceDecimals, priceDecimals)}
        />
      ) : null}
      <OrderFigure
        title="advanced_trading:exchange_modal.order_total"
        value={shown(totalOf(order, market), abbreviation2, priceDecimals, priceDecimals)}
      />
      <OrderFigure
        title="advanced_trading:exchange_modal.fee"
        value={shown(fee, income, isBuy ? quantityDecimals + 1 : priceDecimals)}
      />
      <OrderFigure
        isSum
        title="advanced_trading:exchange_modal.received"
        value={shown(received, income, isBuy ? quantityDecimals : priceDecimals)}
      />
    </View>
  );
});

const styles = StyleSheet.create({ rows: { gap: scaleHeight(6) } });
