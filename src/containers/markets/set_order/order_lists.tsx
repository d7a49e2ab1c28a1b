import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BaseTopTabs } from '@/components/tabs/base_top_tabs';
import type { InstrumentConfig } from '@/config/web_config';
import { scaleHeight } from '@/platform/scale';
import type { useOrderEditing } from '../trading_parts/editing/use_order_editing';
import { Orders } from '../trading_parts/lists/orders';
import { Recent } from '../trading_parts/lists/recent';

enum SetOrderTab {
  OpenOrders = 0,
  RecentTab = 1,
}

type Props = { instrument: InstrumentConfig; editing: ReturnType<typeof useOrderEditing> };

/** Tabs with the account's open orders and the market's recent trades. */
export function OrderLists({ instrument, editing }: Props) {
  const [tab, setTab] = useState(SetOrderTab.OpenOrders);
  return (
    <>
      <BaseTopTabs
        darkMode
        tabs={['advanced_trading:tabs.open_orders', 'advanced_trading:tabs.recent']}
        activeTabIndex={tab}
        setActiveTab={setTab}
        tabsWrapperStyle={styles.tabs}
      />
      {tab === SetOrderTab.OpenOrders ? (
        <Orders simpleView editOrder={editing.editOrder} setCancelOrderVisible={editing.askToCancel} />
      ) : (
        <Recent simpleView instrument={instrument} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ tabs: { marginBottom: scaleHeight(12) } });
