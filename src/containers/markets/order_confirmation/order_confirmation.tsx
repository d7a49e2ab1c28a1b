import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { disableOrderConfirmation } from '@/actions/account/trade_confirmation';
import { CheckBox } from '@/components/checkboxes/check_box';
import { OrderRows } from '@/components/modals/order_rows';
import { cardStyles } from '@/components/overlays/card_styles';
import { CentredModal } from '@/components/overlays/centred_modal';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { type AnyText, phrase } from '@/translations';
import { SendButton } from '../order_parts/send_button';
import { type ConfirmedOrder, confirmationRows } from './confirmation_rows';

type Props = ConfirmedOrder & {
  isVisible: boolean;
  hide: () => void;
  /** Reason why the order can't be sent at the moment. Shown on the confirm button, which is then disabled. */
  problem?: AnyText;
  /**
   * Called when the user confirms, to check the order again at current prices. If this returns false, the dialog stays
   * open and the order isn't sent.
   */
  canConfirm?: () => boolean;
  /** Sends the order. The confirm button ignores further presses until the returned promise settles. */
  action: () => unknown;
};

const TITLE = 'advanced_trading:confirmation.title';
const MOVE_MS = 400;
/**
 * Delay in ms before the checkbox for turning confirmations off is cleared. The order confirmation must close first, so
 * that the user doesn't see the change.
 */
const CLEAR_MS = 450;

/**
 * Dialog in which the user confirms an order before it is sent. Callers must not open it for users who have turned
 * confirmations off.
 */
export function OrderConfirmation({ isVisible, hide, action, problem, canConfirm, ...order }: Props) {
  const appStore = useStores();
  const [isTicked, setTicked] = useState(false);
  const isBuy = order.orderSide === OrderSide.Buy;

  const confirm = () => {
    if (canConfirm && !canConfirm()) return undefined;
    if (isTicked) void disableOrderConfirmation(appStore);
    setTimeout(() => setTicked(false), CLEAR_MS);
    hide();
    return action();
  };

  return (
    <CentredModal
      isVisible={isVisible}
      hide={hide}
      name={TITLE}
      canSwipe={false}
      enterMs={MOVE_MS}
      exitMs={MOVE_MS}
      style={styles.card}
    >
      <BaseText accessibilityRole="header" textKey={TITLE} style={cardStyles.centredTitle} />
      <BaseText textKey={phrase(`${order.product1Symbol} • ${order.product2Symbol}`)} style={styles.pair} />
      <FittingScroll style={styles.rows}>
        <OrderRows rows={confirmationRows(order)} hasSum />
      </FittingScroll>
      <CheckBox
        text="advanced_trading:confirmation.stop_asking"
        isChecked={isTicked}
        onPress={() => setTicked(!isTicked)}
        style={styles.tick}
      />
      <SendButton
        text={isBuy ? 'advanced_trading:confirmation.buy' : 'advanced_trading:confirmation.sell'}
        problem={problem}
        onPress={confirm}
        style={isBuy ? styles.buy : styles.sell}
      />
    </CentredModal>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: scaleWidth(20), paddingVertical: scaleHeight(22) },
  pair: {
    ...TEXT.label,
    marginTop: scaleHeight(6),
    marginBottom: scaleHeight(16),
    textAlign: 'center',
    color: INK.quiet,
  },
  rows: { flexGrow: 0 },
  tick: { alignItems: 'center', marginVertical: scaleHeight(18) },
  buy: { backgroundColor: COLORS.DOWNY },
  sell: { backgroundColor: COLORS.FROLY },
});
