import type { OpenOrder } from 'engine_model';
import { useState } from 'react';
import { canTrade } from '@/actions/gates/trading_problem';
import { cancelOrder } from '@/actions/orders/cancel_order';
import { type EditedOrder, findEditedOrder } from '@/actions/orders/edited_order';
import { useLatest } from '@/listeners/use_latest';
import { alert } from '@/platform/alert';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { CancelOrderModal } from '../../cancel_order_modal/cancel_order_modal';
import { EditPanel } from './edit_panel';

/** Changes and cancels open orders. Draw its `panels` last on the page: they lie over the rest of it. */
export function useOrderEditing() {
  const appStore = useStores();
  /** Each opening has a form of its own. */
  const [opened, setOpened] = useState<{ edited: EditedOrder; number: number; isOpen: boolean }>();
  const [orderToCancel, setOrderToCancel] = useState<number>();
  /** An answer that comes late closes its own form, not the one that was opened since. */
  const close = (edited: EditedOrder) =>
    setOpened((now) => (now?.edited === edited ? { ...now, isOpen: false } : now));
  /** Opens the form for an order, with the price that its record has. Never changes, so that rows stay as they are. */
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
    /** Asks before it cancels. */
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
