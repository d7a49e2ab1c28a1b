import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { SearchBar } from '@/components/search_bar/search_bar';
import { BaseTopTabs } from '@/components/tabs/base_top_tabs';
import { scaleWidth } from '@/platform/scale';
import type { WalletTab } from './get_wallets';

type Props = {
  tab: WalletTab;
  setTab: (tab: WalletTab) => void;
  hasFavorites: boolean;
  search: string;
  setSearch: (search: string) => void;
};

/** Tabs of the wallet list. The search field replaces them while it is open. */
export const WalletTabs = memo(function WalletTabs({ tab, setTab, hasFavorites, ...searching }: Props) {
  return (
    <SearchBar {...searching}>
      <BaseTopTabs
        withoutUnderline
        tabs={[hasFavorites ? 'wallets:favourites' : '', 'wallets:crypto', 'wallets:fiat']}
        activeTabIndex={tab}
        setActiveTab={setTab}
        tabsWrapperStyle={styles.tabs}
      />
    </SearchBar>
  );
});

const styles = StyleSheet.create({
  tabs: { width: 'auto', marginLeft: -scaleWidth(20) }, // aligns the first tab with the page's heading
});
