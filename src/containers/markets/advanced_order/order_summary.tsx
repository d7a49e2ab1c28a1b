import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { scaleHeight } from '@/platform/scale';
import { priceText } from '@/services/trading/decimals';
import { isFeeOf, orderAmountText, UNKNOWN_AMOUNT } from '@/services/trading/order_fee';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { decimalOrZero } from '@/utils/decimal';
import { OrderFigure } from '../order_parts/order_figure';
import { getMarketPrice, getReceived, quoteOrder } from './order_check';
import { getWorth } from './order_state';
import type { TypedOrder } from './use_typed_order';

type Props = Pick<TypedOrder, 'state' | 'market' | 'fees'>;

/** Shows the order's total, fee and received amount, and the price of a market order. */
export const OrderSummary = observer(function OrderSummary({ state, market, fees }: Props) {
  const { instrument } = market;
  const { product1Symbol, product2Symbol } = instrument;
  const isBuy = state.tradeSide === OrderSide.Buy;
  const income = isBuy ? product1Symbol : product2Symbol;

  const isMarket = state.chosenOrderType === OrderType.Market;
  const hasSize = decimalOrZero(state.orderSize).gt(0);
  const price = hasSize ? getMarketPrice(state, market) : 0;
  const shownPrice = Number.isFinite(price) ? priceText(price, instrument) : UNKNOWN_AMOUNT;
  // Shows the total at which a market order would fill now. The field above keeps the typed total.
  const total = (isMarket && hasSize && getWorth(state, market)) || decimalOrZero(state.orderTotal);

  // Shows a fee of 0 until an order is entered, and then a placeholder until the engine has returned the fee.
  const quote = quoteOrder(state, market, 0);
  const answer = quote && isFeeOf(quote.request, fees.result?.quote.request) ? fees.result : undefined;
  const fee = quote ? answer?.fee : '0';
  const received = fee === undefined ? undefined : getReceived(state, market, fee);

  return (
    <View style={styles.rows}>
      {isMarket ? (
        <OrderFigure title="advanced_trading:market_price" value={`${shownPrice} ${product2Symbol}`} />
      ) : null}
      <OrderFigure
        title="advanced_trading:exchange_modal.order_total"
        value={orderAmountText(total, product2Symbol)}
      />
      <OrderFigure title="advanced_trading:exchange_modal.fee" value={orderAmountText(fee, income)} />
      <OrderFigure
        isSum
        title="advanced_trading:exchange_modal.received"
        value={`~ ${orderAmountText(received, income)}`}
      />
    </View>
  );
});

const styles = StyleSheet.create({ rows: { gap: scaleHeight(6) } });
