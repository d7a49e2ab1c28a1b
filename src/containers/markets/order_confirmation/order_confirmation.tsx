import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { disableOrderConfirmation } from '@/actions/account/trade_confirmation';
import { CheckBox } from '@/components/checkboxes/check_box';
import { OrderRows } from '@/components/modals/order_rows/order_rows';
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
  /** Why the order can't go as things stand now: the button says it and takes no press. */
  problem?: AnyText;
  /** Asked at the press, for orders that follow the market. False leaves the sheet open. */
  canConfirm?: () => boolean;
  /** Sends the order. While the promise that it returns is pending, the button takes no second press. */
  action: () => unknown;
};

const TITLE = 'advanced_trading:confirmation.title';
const MOVE_MS = 400;
/** By then the sheet has left with the tick still on it. */
const CLEAR_MS = 450;

/** Sums up an order before it goes out. Whether people want to be asked is for the owner to know. */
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
