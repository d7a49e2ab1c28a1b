import { memo } from 'react';
import { View } from 'react-native';
import { orderAmount } from '@/services/trading/order_fee';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { answerTexts } from './fee_quote';
import { formKind } from './form_kinds';
import { Row } from './row';
import type { useOrderForm } from './use_order_form';

type Form = ReturnType<typeof useOrderForm>;

/** What the order comes to. Some forms know it only together with the fee; of a stop nothing is told before its price. */
function totalText({ draft, view, fees }: Form, symbol: string): string {
  const { type, side } = draft;
  const comesWithFee = type === OrderType.Market || (type === OrderType.StopLimit && side === OrderSide.Sell);
  if (comesWithFee) return answerTexts(fees.result).total;
  const isStop = type === OrderType.Stop || type === OrderType.StopLimit;
  return orderAmount(isStop && view.total.isZero() ? undefined : view.total, symbol);
}

/** Neither a key that is typed nor the engine's answer draws these anew: they read it by themselves. */
const FeeRows = memo(function FeeRows({ fees, income }: { fees: Form['fees']; income: string }) {
  const amount = (name: 'fees' | 'received') => () => answerTexts(fees.result)[name];
  return (
    <>
      <Row title="advanced_trading:order_rows.fees" amount={amount('fees')} currency={income} />
      <Row title="advanced_trading:order_rows.received" amount={amount('received')} currency={income} />
    </>
  );
});

/** What the order comes to. The amounts that move without the form are read by the rows' own texts. */
export function OrderRows({ form }: { form: Form }) {
  const { draft, fees, marketPrice } = form;
  const { product1Symbol, product2Symbol } = form.readMarket().instrument;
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
