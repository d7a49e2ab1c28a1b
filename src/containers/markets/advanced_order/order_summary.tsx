import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { scaleHeight } from '@/platform/scale';
import { priceText } from '@/services/trading/decimals';
import { isFeeOf, orderAmountText, UNKNOWN_AMOUNT } from '@/services/trading/order_fee';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { decimalOrZero } from '@/utils/decimal';
import { OrderFigure } from '../order_parts/order_figure';
import { cutTotal, getMarketPrice, getReceived, quoteOrder } from './order_check';
import type { TypedOrder } from './use_typed_order';

type Props = Pick<TypedOrder, 'draft' | 'market' | 'view' | 'fees'>;

/** Shows the order's total, fee and received amount, and the price of a market order. */
export const OrderSummary = observer(function OrderSummary({ draft, market, view, fees }: Props) {
  const { instrument } = market;
  const { product1Symbol, product2Symbol } = instrument;
  const income = draft.side === OrderSide.Buy ? product1Symbol : product2Symbol;

  const isMarket = draft.type === OrderType.Market;
  const hasSize = decimalOrZero(view.order.size).gt(0);
  const price = hasSize ? getMarketPrice(view.order, market) : 0;
  const shownPrice = Number.isFinite(price) ? priceText(price, instrument) : UNKNOWN_AMOUNT;
  // Use the total at current prices. If it is unknown, use the total from the order form.
  const total = view.total.isZero() ? decimalOrZero(draft.total) : view.total;

  // Shows a fee of 0 until an order is entered, and then a placeholder until the engine has returned the fee.
  const quote = quoteOrder(draft, market, 0);
  const answer = quote && isFeeOf(quote.request, fees.result?.quote.request) ? fees.result : undefined;
  const fee = quote ? answer?.fee : '0';
  const received = fee === undefined ? undefined : getReceived(view, instrument, fee);

  return (
    <View style={styles.rows}>
      {isMarket ? (
        <OrderFigure title="advanced_trading:market_price" value={`${shownPrice} ${product2Symbol}`} />
      ) : null}
      <OrderFigure
        title="advanced_trading:exchange_modal.order_total"
        value={orderAmountText(cutTotal(total, instrument), product2Symbol)}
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
