import type { OpenOrder } from 'engine_model';
import { useState } from 'react';
import { canTrade } from '@/actions/gates/trading_problem';
import { cancelOrder } from '@/actions/orders/cancel_order';
import { type EditedOrder, findEditedOrder } from '@/actions/orders/edited_order';
import { useLatest } from '@/listeners/use_latest';
import { alert } from '@/platform/alert';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { CancelOrderModal } from '../../cancel_order_modal';
import { EditPanel } from './edit_panel';

/**
 * Returns functions for changing and cancelling open orders. Render `panels` at the end of the page, because the panels
 * cover the rest of the page.
 */
export function useOrderEditing() {
  const appStore = useStores();
  /**
   * The order in the edit panel. `number` changes each time the panel opens, so that the form doesn't keep earlier
   * input.
   */
  const [opened, setOpened] = useState<{ edited: EditedOrder; number: number; isOpen: boolean }>();
  const [orderToCancel, setOrderToCancel] = useState<number>();
  /**
   * Closes the edit panel, but only if it still shows this order. The reply to an order change can arrive after the
   * user has started to edit another order.
   */
  const close = (edited: EditedOrder) =>
    setOpened((now) => (now?.edited === edited ? { ...now, isOpen: false } : now));
  /**
   * Opens the edit panel for an order. The function stays the same in all renders, so that the order rows don't
   * re-render.
   */
  const editOrder = useLatest((order: OpenOrder) => {
    if (!canTrade(appStore)) return;
    const edited = findEditedOrder(order, appStore.tradingStore.openOrders);
    if (!edited) {
      alert(i18n.t('advanced_trading:orders.changed_title'), i18n.t('advanced_trading:orders.changed'));
      return;
    }
    setOpened((last) => ({ edited, number: (last?.number ?? 0) + 1, isOpen: true }));
  });

  return {
    isEditing: Boolean(opened?.isOpen),
    editOrder,
    /** Asks the user for confirmation before the order is cancelled. */
    askToCancel: setOrderToCancel,
    cancelOrder: (orderId: number) => cancelOrder(appStore, orderId),
    panels: (
      <>
        {opened ? (
          <EditPanel
            key={opened.number}
            edited={opened.edited}
            isOpen={opened.isOpen}
            close={() => close(opened.edited)}
            onHidden={() => setOpened(undefined)}
          />
        ) : null}
        <CancelOrderModal
          orderId={orderToCancel}
          close={() => setOrderToCancel(undefined)}
          cancelPress={(orderId) => {
            setOrderToCancel(undefined);
            void cancelOrder(appStore, orderId);
          }}
        />
      </>
    ),
  };
}
