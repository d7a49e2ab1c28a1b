import type { OpenOrder } from 'engine_model';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo } from 'react';
import { loadOpenOrders } from '@/actions/orders/load_orders';
import { useStores } from '@/stores/context';
import { OpenOrderItem } from '../../open_order_item/open_order_item';
import { RowList } from './row_list';

type Props = {
  /** On a page that scrolls as a whole, rather than in a sheet. */
  simpleView?: boolean;
  editOrder: (order: OpenOrder) => void;
  /** Gets the order that is to be cancelled. */
  setCancelOrderVisible: (orderId: number) => void;
};

/** The account's open orders on all markets, the newest first. */
export const Orders = observer(function Orders({ simpleView, editOrder, setCancelOrderVisible }: Props) {
  const appStore = useStores();
  const { openOrders, haveOrdersLoaded } = appStore.tradingStore;
  useEffect(() => {
    void loadOpenOrders(appStore);
  }, [appStore]);
  const newestFirst = useMemo(
    () => [...openOrders].sort((a, b) => b.ReceiveTime - a.ReceiveTime),
    [openOrders],
  );

  return (
    <RowList
      simpleView={simpleView}
      rows={newestFirst}
      keyOf={(order) => order.OrderId}
      draw={(order) => (
        <OpenOrderItem order={order} editOrder={editOrder} onCancelButtonPress={setCancelOrderVisible} />
      )}
      emptyText={haveOrdersLoaded ? 'advanced_trading:orders.no_open_orders_yet' : 'common:none'}
    />
  );
});
