/*
 * Shows an open order in an overlay and lets the user type a new price and quantity for it.
 * `useReplacement` holds the typed values, the chosen time in force and the latest fee, and the
 * helpers in `replacement` derive the total, the received amount and whether the order may be
 * sent. Confirming hands all of these to `editOrder`. The overlay itself never changes `order`, so
 * the parent decides when the dialog disappears.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { Logo } from '@/components/list_items/base_row/logo';
import { cardStyles } from '@/components/overlays/card_styles';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { InPlaceOverlay } from '@/components/overlays/in_place_overlay';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { AmountField } from '@/containers/markets/order_parts/amount_field';
import { OrderFigure } from '@/containers/markets/order_parts/order_figure';
import { OrderOption } from '@/containers/markets/order_parts/order_option';
import { SendButton } from '@/containers/markets/order_parts/send_button';
import { useKeyboard } from '@/listeners/use_keyboard';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { getInstrumentDecimals } from '@/services/trading/decimals';
import { getStepProblem, minimumText } from '@/services/trading/order_entry';
import { orderAmountText } from '@/services/trading/order_fee';
import { orderTypeName, TIME_IN_FORCE_ITEMS } from '@/services/trading/order_options';
import { hasTimeInForce, OrderType, type TimeInForce } from '@/services/trading/order_vocabulary';
import { i18n, phrase } from '@/translations';
import { decimalOrZero } from '@/utils/decimal';
import { canReplace, getReceived, getWorth, type WorkingOrder } from './replacement';
import { useReplacement } from './use_replacement';

/**
 * Price, quantity and fee are passed as the decimal strings that the form holds, not as numbers,
 * so no digits are lost on the way.
 */
type Replace = (
  order: WorkingOrder,
  price: string,
  quantity: string,
  fee: string,
  timeInForce: TimeInForce,
) => void;

type Props = {
  /** Order to replace. The dialog is visible while an order is set. */
  order?: WorkingOrder | null;
  /** Called when the user closes the dialog. Must set `order` to null, which hides the dialog. */
  close: () => void;
  /**
   * Called with the changed order when the user confirms. Must send this order to the engine, and set `order` to null.
   */
  editOrder: Replace;
};

const TITLE = 'advanced_trading:orders.replace_order';

/**
 * Dialog in which the user changes the size or price of an open order. The changed order replaces the open one. Not
 * used by any screen yet.
 */
export function EditOrderModal({ order, close, editOrder }: Props) {
  const { keyboardShown } = useKeyboard(true);
  // While the keyboard is open, a request to hide the overlay only dismisses the keyboard, and the
  // next one closes the dialog. The close button calls `close` directly and skips this step.
  const hide = () => (keyboardShown ? Keyboard.dismiss() : close());
  return (
    <InPlaceOverlay hasClose isVisible={Boolean(order)} hide={hide} name={TITLE}>
      {order ? (
        <View style={cardStyles.card}>
          <FittingScroll contentContainerStyle={styles.content}>
            <ReplaceForm
              key={order.OrderId}
              order={order}
              editOrder={editOrder}
              keyboardShown={keyboardShown}
            />
          </FittingScroll>
          <CloseButton onPress={close} style={cardStyles.close} />
        </View>
      ) : null}
    </InPlaceOverlay>
  );
}

/**
 * `keyboardShown` comes from the dialog, so the form and `hide` act on the same keyboard state.
 * The form leaves out the time in force options while the keyboard is open.
 */
type FormProps = { order: WorkingOrder; editOrder: Replace; keyboardShown: boolean };

/**
 * Mounted only while there is an order, because its state starts from that order's price, quantity
 * and fee. The `key` on the order's id creates a fresh form for a different order. Without it, the
 * texts typed for the previous order would remain. An update of the same order keeps what the user
 * has typed.
 */
function ReplaceForm({ order, editOrder, keyboardShown }: FormProps) {
  const form = useReplacement(order);
  // `spent` is the product that pays for the order: the quote product for a buy, the base product
  // for a sale. `available` is the spendable balance of that product. `fee` stays at its previous
  // value until the engine replies for the new entries.
  const { instrument, spent, available, typed, fee, timeInForce } = form;
  // Without a configured instrument the form still renders, with 0 decimals, empty symbols and a
  // minimum of 0. No quantity is below 0, so no minimum hint appears, and the send button stays
  // disabled.
  const { quantityDecimals = 0, priceDecimals = 0 } = getInstrumentDecimals(instrument) ?? {};
  const { product1Symbol = '', product2Symbol = '', minimumQuantity = 0 } = instrument ?? {};
  const isBuy = order.Side === 'Buy';
  // Symbol of the product that the user receives. The fee is taken from that product, so the fee
  // and the received amount share this symbol, while the order total is always in the second
  // product.
  const income = isBuy ? product1Symbol : product2Symbol;
  // Negative if the fee is larger than the income: buying 0.1 with a fee of 0.15 gives -0.05. The
  // figure is then passed on as undefined instead of a negative amount. This alone doesn't disable
  // the send button, since `canReplace` doesn't look at the fee.
  const received = getReceived(order, typed, fee);

  return (
    <>
      <BaseText capitalize textKey="advanced_trading:exchange_modal.balance" style={styles.quiet} />
      <View accessible style={styles.line}>
        <Logo uri={spent?.iconMobile} size={24} />
        <AmountText of={spent} style={TEXT.row}>
          {available}
        </AmountText>
      </View>
      <View style={styles.line}>
        <BaseText style={styles.type}>{orderTypeName(order.OrderType).toUpperCase()}</BaseText>
        <BaseText style={[styles.side, !isBuy && styles.sale]}>{order.Side}</BaseText>
      </View>
      <View style={styles.fields}>
        <AmountField
          hasHint
          hint={decimalOrZero(typed.quantity).lt(minimumQuantity) ? minimumText(minimumQuantity) : undefined}
          label="advanced_trading:exchange_modal.order_size"
          symbol={product1Symbol}
          value={typed.quantity}
          decimals={quantityDecimals}
          onChange={form.setQuantity}
        />
        <AmountField
          label={phrase(i18n.t('advanced_trading:orders.price_of', { type: orderTypeName(order.OrderType) }))}
          symbol={product2Symbol}
          value={typed.price}
          decimals={priceDecimals}
          onChange={form.setPrice}
        />
      </View>
      {hasTimeInForce(OrderType[order.OrderType]) && !keyboardShown ? (
        <OrderOption
          title="advanced_trading:exchange_modal.time_in_force.time_in_force"
          options={TIME_IN_FORCE_ITEMS}
          chosen={timeInForce}
          choose={form.setTimeInForce}
        />
      ) : null}
      <View style={styles.figures}>
        <OrderFigure
          title="advanced_trading:exchange_modal.order_total"
          value={orderAmountText(getWorth(typed), product2Symbol)}
        />
        <OrderFigure title="advanced_trading:exchange_modal.fee" value={orderAmountText(fee, income)} />
        <OrderFigure
          isSum
          title="advanced_trading:exchange_modal.received"
          value={orderAmountText(received.isNegative() ? undefined : received, income)}
        />
      </View>
      <SendButton
        gradient
        gradientColors={isBuy ? [COLORS.DOWNY, COLORS.KEPPEL] : [COLORS.FROLY, COLORS.MANDY]}
        disabled={!instrument || !available || !canReplace(order, typed, instrument, available)}
        text={TITLE}
        problem={instrument && getStepProblem({ size: typed.quantity, limitPrice: typed.price }, instrument)}
        onPress={() => editOrder(order, typed.price, typed.quantity, fee, timeInForce)}
      />
    </>
  );
}

/**
 * `sale` is applied after `side` and overrides only its colour, so a buy needs no style of its
 * own.
 */
const styles = StyleSheet.create({
  content: { gap: scaleHeight(18), padding: scaleWidth(20) },
  quiet: { ...TEXT.caption, color: INK.quiet },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  type: {
    ...TEXT.caption,
    paddingHorizontal: scaleWidth(10),
    paddingVertical: scaleHeight(5),
    borderRadius: scaleHeight(6),
    overflow: 'hidden',
    color: COLORS.WHITE,
    backgroundColor: COLORS.RHINO,
  },
  side: { ...TEXT.label, color: INK.rise },
  sale: { color: INK.fall },
  fields: { gap: scaleHeight(26), marginTop: scaleHeight(10) },
  figures: { gap: scaleHeight(6) },
});
