import type { OpenOrder } from 'engine_model';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { SnapSheet, type SnapSheetHandle } from '@/components/snap_sheet/snap_sheet';
import { BaseTopTabs } from '@/components/tabs/base_top_tabs';
import type { InstrumentConfig } from '@/config/web_config';
import { useLatest } from '@/listeners/use_latest';
import { platformOS } from '@/platform/os';
import { scaleHeight } from '@/platform/scale';
import { OrderSide, type OrderType } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import type { Level2Book } from '@/stores/level2_book';
import type { TextKey } from '@/translations';
import { Orders } from '../trading_parts/lists/orders';
import { Recent } from '../trading_parts/lists/recent';
import { Book } from './book';
import { History } from './history';
import { SHEET_STOPS } from './screen_layout';

enum Tab {
  Orders = 0,
  History = 1,
  Book = 2,
  Recent = 3,
}

const TITLES: TextKey[] = [
  'advanced_trading:tabs.open_orders',
  'advanced_trading:tabs.orders_history',
  'advanced_trading:tabs.book',
  'advanced_trading:tabs.recent',
];

type Props = {
  instrument: InstrumentConfig;
  book?: Level2Book;
  position: SharedValue<number>;
  openOrder: (side: OrderSide, price: string, orderType: OrderType) => void;
  editOrder: (order: OpenOrder) => void;
  cancelOrder: (orderId: number) => void;
};

/** Sheet below the chart with orders, order book and recent trades. The user can pull the sheet up over the chart. */
export const TradingSheet = observer(function TradingSheet(props: Props) {
  const { instrument, book, position, openOrder, editOrder, cancelOrder } = props;
  const { accountId } = useStores().userStore;
  const sheet = useRef<SnapSheetHandle>(null);
  const [tab, setTab] = useState(Tab.Orders);
  const choose = useLatest((index: number) => {
    setTab(index);
    sheet.current?.snapTo(index === Tab.Orders ? 1 : 2);
  });
  // A press on an ask price starts a sell order, and a press on a bid price starts a buy order. At this price, the new
  // order joins the order book instead of being filled at once.
  const sell = useLatest((price: string, type: OrderType) => openOrder(OrderSide.Sell, price, type));
  const buy = useLatest((price: string, type: OrderType) => openOrder(OrderSide.Buy, price, type));

  return (
    <SnapSheet ref={sheet} stops={SHEET_STOPS} position={position} slidesIn={platformOS.isIOS}>
      <BaseTopTabs
        darkMode
        tabs={TITLES}
        activeTabIndex={tab}
        setActiveTab={choose}
        tabsWrapperStyle={styles.tabs}
      />
      <View style={styles.list}>
        {tab === Tab.Orders ? <Orders editOrder={editOrder} setCancelOrderVisible={cancelOrder} /> : null}
        {tab === Tab.History ? <History key={accountId} accountId={accountId} /> : null}
        {tab === Tab.Book ? (
          <Book instrument={instrument} book={book} onPressSells={sell} onPressBuys={buy} />
        ) : null}
        {tab === Tab.Recent ? <Recent instrument={instrument} /> : null}
      </View>
    </SnapSheet>
  );
});

const styles = StyleSheet.create({
  tabs: { marginBottom: scaleHeight(10) },
  list: { flex: 1 },
});
