/*
 * Shows the details of an order and sends it once the user confirms. The props that describe the
 * order are gathered in `order`, which confirmationRows turns into the rows, while the side of the
 * order sets the wording and colour of the button. The tick is the only state here; it has no
 * effect until the order is confirmed, when it switches off later confirmations.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { CheckBox } from '@/components/checkboxes/check_box';
import { CentredModal } from '@/components/overlays/centred_modal';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { OrderSide } from '@/services/trading/market_vocabulary';
import { useStores } from '@/stores/context';
import { phrase } from '@/translations';
import { OrderRows } from '../order_rows/order_rows';
import { type ConfirmedOrder, confirmationRows } from './confirmation_rows';
import { stopAskingForConfirmation } from './stop_asking';

type Props = ConfirmedOrder & {
  isVisible: boolean;
  hide: () => void;
  /** Sends the order. While the promise that it returns is pending, the button takes no second press. */
  action: () => unknown;
};

const TITLE = phrase('Order confirmation');
/**
 * Applies to both entering and leaving. CLEAR_MS must stay above it: with 400 and 450, the tick is
 * cleared 50 ms after the exit should have ended.
 */
const MOVE_MS = 400;
/** By then the sheet has left with the tick still on it. */
const CLEAR_MS = 450;

/** Sums up an order before it goes out. Whether people want to be asked is for the owner to know. */
export function OrderConfirmation({ isVisible, hide, action, ...order }: Props) {
  const appStore = useStores();
  const [isTicked, setTicked] = useState(false);
  const isBuy = order.orderSide === OrderSide.Buy;

  // The tick is read first, from the render in which the button was pressed, so the delayed reset
  // can't change the decision. The settings request isn't awaited and catches its own failed
  // calls, so it can neither delay nor stop the order. The sheet is told to hide before the order
  // is sent. The result of `action` has to be returned, since this is how its promise reaches the
  // button.
  const confirm = () => {
    if (isTicked) stopAskingForConfirmation(appStore);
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
      <BaseText accessibilityRole="header" textKey={TITLE} style={styles.title} />
      <BaseText textKey={phrase(`${order.product1Symbol} • ${order.product2Symbol}`)} style={styles.pair} />
      <FittingScroll style={styles.rows}>
        <OrderRows rows={confirmationRows(order)} hasSum />
      </FittingScroll>
      <CheckBox
        text={phrase('Don’t show confirmation window again')}
        isChecked={isTicked}
        onPress={() => setTicked(!isTicked)}
        style={styles.tick}
      />
      <BaseButton
        text={phrase(isBuy ? 'Confirm Buying' : 'Confirm Selling')}
        onPress={confirm}
        style={isBuy ? styles.buy : styles.sell}
      />
    </CentredModal>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: scaleWidth(20), paddingVertical: scaleHeight(22) },
  title: {
    textAlign: 'center',
    fontFamily: FONTS.SEMI,
    fontSize: scaleFont(18),
    lineHeight: scaleFont(22),
  },
  pair: {
    marginTop: scaleHeight(6),
    marginBottom: scaleHeight(16),
    textAlign: 'center',
    color: COLORS.WATERLOO,
    fontFamily: FONTS.MEDIUM,
    fontSize: scaleFont(14),
    lineHeight: scaleFont(18),
  },
  rows: { flexGrow: 0 },
  tick: { alignItems: 'center', marginVertical: scaleHeight(18) },
  buy: { backgroundColor: COLORS.DOWNY },
  sell: { backgroundColor: COLORS.FROLY },
});
