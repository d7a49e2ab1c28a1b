import { memo } from 'react';
import { View } from 'react-native';
import { orderAmount } from '@/services/trading/order_fee';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { formatQuote } from './fee_quote';
import { formKind } from './form_kinds';
import { Row } from './row';
import type { useOrderForm } from './use_order_form';

type Form = ReturnType<typeof useOrderForm>;

/**
 * Formats the total of an order. Some order types show the total only once the fee has loaded, and stop orders show
 * none until they have a price.
 */
function totalText({ draft, view, fees }: Form, symbol: string): string {
  const { type, side } = draft;
  const comesWithFee = type === OrderType.Market || (type === OrderType.StopLimit && side === OrderSide.Sell);
  if (comesWithFee) return formatQuote(fees.result).total;
  const isStop = type === OrderType.Stop || type === OrderType.StopLimit;
  return orderAmount(isStop && view.total.isZero() ? undefined : view.total, symbol);
}

/** Rows with the fee and the received amount. `memo` prevents a re-render at each key press in the form. */
const FeeRows = memo(function FeeRows({ fees, income }: { fees: Form['fees']; income: string }) {
  const amount = (name: 'fees' | 'received') => () => formatQuote(fees.result)[name];
  return (
    <>
      <Row title="advanced_trading:order_rows.fees" amount={amount('fees')} currency={income} />
      <Row title="advanced_trading:order_rows.received" amount={amount('received')} currency={income} />
    </>
  );
});

/**
 * Rows with the market price, the total and the fee. If one of these amounts changes without user input, only its text
 * is updated. The form doesn't re-render.
 */
export function AmountRows({ form }: { form: Form }) {
  const { draft, fees, marketPrice } = form;
  const { product1Symbol, product2Symbol } = form.getMarket().instrument;
  const income = draft.side === OrderSide.Buy ? product1Symbol : product2Symbol;
  const { rows } = formKind(draft.type);
  return (
    <View>
      {rows?.includes('marketPrice') ? (
        <Row
          title="advanced_trading:market_price"
          amount={() => marketPrice.get()}
          currency={product2Symbol}
        />
      ) : null}
      {rows?.includes('total') ? (
        <Row
          title="advanced_trading:order_rows.order_total"
          amount={() => totalText(form, product2Symbol)}
          currency={product2Symbol}
        />
      ) : null}
      <FeeRows fees={fees} income={income} />
    </View>
  );
}
