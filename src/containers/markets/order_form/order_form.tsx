import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useKeyboardManager } from '@/listeners/use_keyboard_manager';
import { scaleHeight } from '@/platform/scale';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { type AnyText, i18n, phrase } from '@/translations';
import { InvestmentLimit } from '../investment_limit';
import { AmountRows } from './amount_rows';
import { ConfirmDraft } from './confirm_draft';
import { OrderFields } from './order_fields';
import { OrderHeader } from './order_header';
import { SetOrderButton } from './set_order_button';
import { type OrderFormInput, useOrderForm } from './use_order_form';
import { usePresence } from './use_presence';

type Props = OrderFormInput & {
  /** Called when the user switches between buying and selling. If undefined, the user can't switch. */
  setOrderSide?: (side: number) => void;
  /** Opens the list of order types. */
  onOrderChange: () => void;
};

/** Form for placing a new order or replacing an open one. */
export const OrderForm = observer(function OrderForm(props: Props) {
  useKeyboardManager();
  return (
    <View style={styles.form}>
      <OrderHeader {...props} />
      <TypedForm key={props.orderType} {...props} />
    </View>
  );
});

/** Form for one order type. `OrderForm` creates a new one with empty fields for each type. */
const TypedForm = observer(function TypedForm(input: OrderFormInput) {
  const form = useOrderForm(input);
  const { view } = form;
  return (
    <>
      <OrderFields form={form} />
      <AmountRows form={form} />
      <SetOrderButton
        title={titleOf(input)}
        problem={view.problem}
        disabled={!view.canSend}
        onPress={form.press}
        orderSide={input.side}
      />
      <ConfirmDraft form={form} />
      {usePresence(form.isLimitShown) ? (
        <InvestmentLimit isVisible={form.isLimitShown} hide={form.hideLimit} />
      ) : null}
    </>
  );
});

function titleOf({ editOrder, orderType, side, instrument }: OrderFormInput): AnyText {
  if (editOrder) return 'advanced_trading:order_form.edit';
  if (orderType !== OrderType.Market) return 'advanced_trading:order_form.place';
  const isBuy = side === OrderSide.Buy;
  const key = `simple_trading:${isBuy ? 'footer_button_title' : 'footer_button_title_sell'}` as const;
  return phrase(i18n.t(key, { value: instrument.product1Symbol }));
}

const styles = StyleSheet.create({ form: { gap: scaleHeight(8) } });
