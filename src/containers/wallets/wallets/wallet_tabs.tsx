import { StyleSheet } from 'react-native';
import { SearchBar } from '@/components/search_bar/search_bar';
import { BaseTopTabs } from '@/components/tabs/base_top_tabs';
import { scaleWidth } from '@/platform/scale';
import type { WalletTab } from './get_wallets';

type Props = {
  tab: WalletTab;
  setTab: (tab: WalletTab) => void;
  hasFavourites: boolean;
  search: string;
  setSearch: (search: string) => void;
};

/** The tabs, or the search field in their place. */
export const WalletTabs = ({ tab, setTab, hasFavourites, ...searching }: Props) => (
  <SearchBar {...searching}>
    <BaseTopTabs
      withoutUnderline
      tabs={[hasFavourites ? 'wallets:favourites' : '', 'wallets:crypto', 'wallets:fiat']}
      activeTabIndex={tab}
      setActiveTab={setTab}
      tabsWrapperStyle={styles.tabs}
    />
  </SearchBar>
);

const styles = StyleSheet.create({
  tabs: { width: 'auto', marginLeft: -scaleWidth(20) }, // the titles begin where the page's do
});
