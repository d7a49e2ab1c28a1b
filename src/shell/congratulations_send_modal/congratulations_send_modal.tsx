/*
 * Displays the order that the trading store holds in `shownUpdate`, and is open for as long as
 * that value contains an order or a trade. The rows come from `getOrderSummary` and the title from
 * `orderUpdateText`, both based on the newest known state of the order. Closing clears
 * `shownUpdate`, which hides the modal through the store.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { GradientIcon } from '@/components/gradient_icon/gradient_icon';
import { OrderRows } from '@/components/modals/order_rows';
import { CentredModal } from '@/components/overlays/centred_modal';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { ORDER_PLACED, orderUpdateText } from '@/stores/order_update';
import { getOrderSummary } from './order_summary';

const MOVE_MS = 400;

/** Shows the details of an order after the user has tapped its banner, whichever page of the app is open. */
export const CongratulationsSendModal = observer(() => {
  const { shownUpdate, latestOrders, setShownUpdate } = useStores().tradingStore;
  const hide = () => setShownUpdate(undefined);

  // An update carries an order or a trade, and the order takes precedence.
  const updated = shownUpdate?.order ?? shownUpdate?.trade;
  // Shows the latest state of the order, which may have changed since the order's banner appeared.
  const latest = updated && (latestOrders?.get(updated.OrderId ?? 0) ?? shownUpdate?.order);
  // A trade whose order isn't in `latestOrders` is shown itself.
  const order = latest ?? updated;
  // The title uses `latest` too, so that it agrees with the rows: if order 7 was placed and has
  // since been filled, the modal describes the filled order. `ORDER_PLACED` also keeps the title
  // defined while nothing is shown.
  const title = (order && orderUpdateText({ ...shownUpdate, order: latest })) || ORDER_PLACED;
  return (
    <CentredModal
      isVisible={Boolean(order)}
      hide={hide}
      name={title}
      canSwipe={false}
      enterMs={MOVE_MS}
      exitMs={MOVE_MS}
      style={styles.card}
    >
      <GradientIcon />
      <BaseText accessibilityRole="header" textKey={title} style={styles.title} />
      <FittingScroll style={styles.rows}>
        {order ? <OrderRows rows={getOrderSummary(order)} /> : null}
      </FittingScroll>
      <BaseButton gradient text="common:ok" onPress={hide} style={styles.button} />
    </CentredModal>
  );
});

const styles = StyleSheet.create({
  card: { paddingHorizontal: scaleWidth(20), paddingVertical: scaleHeight(20) },
  title: {
    ...TEXT.title,
    marginBottom: scaleHeight(18),
    textAlign: 'center',
  },
  rows: { flexGrow: 0 },
  button: { marginTop: scaleHeight(20) },
});
