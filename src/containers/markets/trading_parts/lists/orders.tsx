import type { OpenOrder } from 'engine_model';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo } from 'react';
import { loadOpenOrders } from '@/actions/orders/load_orders';
import { useStores } from '@/stores/context';
import { OpenOrderItem } from '../../open_order_item';
import { RowList } from './row_list';

type Props = {
  /** True on a page that scrolls as a whole. False inside a sheet, where the list scrolls by itself. */
  simpleView?: boolean;
  editOrder: (order: OpenOrder) => void;
  /** Called with the id of the order that the user wants to cancel. */
  setCancelOrderVisible: (orderId: number) => void;
};

/** List of the account's open orders in all markets, newest first. */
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
