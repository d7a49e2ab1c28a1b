import { observer } from 'mobx-react-lite';
import { minimumText } from '@/services/trading/order_entry';
import { UNKNOWN_AMOUNT } from '@/services/trading/order_fee';
import { OrderType } from '@/services/trading/order_vocabulary';
import { decimalOrZero } from '@/utils/decimal';
import { OrderConfirmation } from '../order_confirmation/order_confirmation';
import { formatQuote, isQuoteOf } from './fee_quote';
import { formKind } from './form_kinds';
import type { useOrderForm } from './use_order_form';
import { usePresence } from './use_presence';

/** Asks the user to confirm an order. Shows the latest fee and price. */
export const ConfirmDraft = observer(function ConfirmDraft({
  form,
}: {
  form: ReturnType<typeof useOrderForm>;
}) {
  const isPresent = usePresence(form.isConfirming);
  // The hidden confirmation must render nothing. Otherwise, each key press in the form would re-render it.
  if (!isPresent) return null;
  const { view, fees, marketPrice } = form;
  const { order } = view;
  const { product1Symbol, product2Symbol, minimumQuantity } = form.getMarket().instrument;
  const { choices, price } = formKind(order.type);
  const isMarket = order.type === OrderType.Market;
  // If the user has entered the total of a market order, a higher market price can make the order too small.
  const isTooSmall = order.size && decimalOrZero(order.size).lt(minimumQuantity);
  const total = view.total.isZero() ? '' : view.total.toFixed();
  // When the market price changes, the new fee arrives a little later. Until then, deduct the previous fee from the new
  // total, so that the displayed amounts add up.
  const quoted = isQuoteOf(view, fees.result?.quote) ? fees.result : undefined;
  const current = quoted && { ...quoted, quote: { ...quoted.quote, size: order.size, total } };
  return (
    <OrderConfirmation
      isVisible={form.isConfirming}
      hide={form.hideConfirmation}
      problem={view.problem ?? (isTooSmall ? minimumText(minimumQuantity) : undefined)}
      canConfirm={form.canConfirm}
      action={form.send}
      product1Symbol={product1Symbol}
      product2Symbol={product2Symbol}
      orderType={order.type}
      orderSide={order.side}
      orderSize={order.size}
      priceTitle={isMarket ? 'simple_trading:estimated_price' : price?.title}
      price={isMarket ? marketPrice.get() : price && order[price.field]}
      stopPrice={order.type === OrderType.StopLimit ? order.stopPrice : undefined}
      displayQuantity={order.displayQuantity}
      trailingAmount={order.trailingAmount}
      timeInForce={choices?.includes('timeInForce') ? order.timeInForce : undefined}
      pegPrice={choices?.includes('peg') ? order.peg : undefined}
      orderTotal={total || UNKNOWN_AMOUNT}
      {...formatQuote(current)}
    />
  );
});
