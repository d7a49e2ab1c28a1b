/*
 * Connects the gateway's order events to the stores while this component is mounted, and shows one
 * order in a modal. An autorun subscribes once the socket session is connected, and each event
 * goes to `handleOrderEvent`. That function updates the stores and gives the banner a callback
 * that leads back to `setOrder`. The modal therefore opens on a banner's tap, not on the event
 * itself.
 */
import { autorun } from 'mobx';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { GradientIcon } from '@/components/gradient_icon/gradient_icon';
import type { EngineOrder } from '@/components/list_items/order_item/order_texts';
import { CentredModal } from '@/components/overlays/centred_modal';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { BaseText } from '@/components/text/base_text';
import { FONTS } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useStores } from '@/stores/context';
import { OrderRows } from '../order_rows/order_rows';
import { handleOrderEvent, PLACED } from './order_events';
import { orderSummary } from './order_summary';

const MOVE_MS = 400;

/** Follows the account's orders wherever the person is in the app, and shows the one whose banner is tapped. */
export function CongratulationsSendModal() {
  const appStore = useStores();
  // Decides whether the modal is visible: undefined means hidden.
  const [order, setOrder] = useState<EngineOrder>();
  const hide = () => setOrder(undefined);

  // A sign-out takes every listener from the gateway: each session gets this one anew.
  useEffect(() => {
    // Stays undefined until a session has connected, hence the optional call in the cleanup.
    let release: (() => void) | undefined;
    const stop = autorun(() => {
      const { isAuthorized, isSocketSessionConnected } = appStore.authStore;
      // Closes the modal at sign-out, so that an order of the ended session doesn't stay on the
      // screen.
      if (!isAuthorized) setOrder(undefined);
      if (!isSocketSessionConnected) return;
      release = WebSocketManager.subscribe('OrderTradeEvent', ({ data }) =>
        handleOrderEvent(appStore, data, setOrder),
      );
    });
    // The autorun stops first, so that it can't subscribe again after the listener is released.
    return () => {
      stop();
      release?.();
    };
  }, [appStore]);

  return (
    <CentredModal
      isVisible={Boolean(order)}
      hide={hide}
      name={PLACED}
      canSwipe={false}
      enterMs={MOVE_MS}
      exitMs={MOVE_MS}
      style={styles.card}
    >
      <GradientIcon />
      <BaseText accessibilityRole="header" textKey={PLACED} style={styles.title} />
      <FittingScroll style={styles.rows}>
        {order ? <OrderRows rows={orderSummary(order)} /> : null}
      </FittingScroll>
      <BaseButton gradient text="common:ok" onPress={hide} style={styles.button} />
    </CentredModal>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: scaleWidth(20), paddingVertical: scaleHeight(20) },
  title: {
    marginBottom: scaleHeight(18),
    textAlign: 'center',
    fontFamily: FONTS.SEMI,
    fontSize: scaleFont(18),
    lineHeight: scaleFont(22),
  },
  rows: { flexGrow: 0 },
  button: { marginTop: scaleHeight(20) },
});
