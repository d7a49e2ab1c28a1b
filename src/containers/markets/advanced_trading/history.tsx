import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { onSessionStart } from '@/actions/on_session_start';
import { createOrderHistorySource } from '@/actions/orders/load_orders';
import { isOwnEvent } from '@/actions/orders/order_events';
import { OrderItem } from '@/components/list_items/order_item/order_item';
import { PagedList } from '@/components/paged_list/paged_list';
import { PagedRows } from '@/components/paged_list/paged_rows';
import type { EngineOrder } from '@/services/trading/engine_order';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useStores } from '@/stores/context';

const createHistory = (accountId: number) =>
  new PagedList<EngineOrder>({
    ...createOrderHistorySource(accountId),
    keyOf: ({ OrderId }) => String(OrderId),
  });

/**
 * List of an account's past orders in all markets. Must have a different `key` for each account, because a mounted list
 * keeps the orders of its first account.
 */
export const History = observer(function History({ accountId }: { accountId: number }) {
  const appStore = useStores();
  const [list] = useState(() => createHistory(accountId));
  useEffect(() => {
    let isLoading = false;
    let isOutdated = false;
    // An order can cause many trades at once. Those that arrive during a load cause only one more load.
    const load = async () => {
      isOutdated = true;
      if (isLoading) return;
      isLoading = true;
      while (isOutdated) {
        isOutdated = false;
        await list.loadFirst();
      }
      isLoading = false;
    };
    const stop = onSessionStart(appStore, () => {
      WebSocketManager.subscribe(list, ({ data: { method, data } }) => {
        if (method === 'OrderStateEvent' && isOwnEvent(appStore, data)) list.applyUpdate(data);
        if (method === 'OrderTradeEvent' && isOwnEvent(appStore, data)) void load();
      });
      void load();
    });
    return () => {
      stop();
      WebSocketManager.unsubscribe(list);
    };
  }, [appStore, list]);

  return (
    <PagedRows
      list={list}
      draw={(order, isLast) => (
        <OrderItem {...order} type={order.Side === 'Sell' ? 'sell_closed' : 'buy_closed'} isLast={isLast} />
      )}
      notFound="advanced_trading:orders.no_orders_yet"
    />
  );
});
