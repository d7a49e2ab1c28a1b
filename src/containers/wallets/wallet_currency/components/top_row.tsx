import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '@/components/buttons/back_button';
import { WatchButtons } from '@/components/buttons/watch_buttons';
import { SlidingTabs } from '@/components/tabs/sliding_tabs';
import { scaleWidth } from '@/platform/scale';
import { WalletMode } from '@/stores/utils_store';
import { ROW_HEIGHT, ROW_TOP } from '../sheet_stops';

type Props = {
  mode: WalletMode;
  setMode: (mode: WalletMode) => void;
  /** True to enable the "Price" tab. False for national currencies, because they have no price. */
  hasPrice: boolean;
  isFavorite: boolean;
  toggleFavorite: () => void;
  openAlert: () => void;
  /** Compact header, shown when the list of transactions covers the large header. */
  children: ReactNode;
};

/** Top row of a wallet page. Stays visible however far the user pulls up the list of transactions. */
export const TopRow = (props: Props) => (
  <View style={styles.row}>
    <BackButton style={styles.back} />
    <View style={styles.middle}>
      <SlidingTabs
        titles={['wallet:price', 'wallet:total_balance']}
        activeTabIndex={props.mode}
        setActiveTabIndex={props.setMode}
        disabledIndex={props.hasPrice ? undefined : WalletMode.Price}
        style={styles.tabs}
      />
      {props.children}
    </View>
    <WatchButtons
      setAlert={props.openAlert}
      isFavorite={props.isFavorite}
      toggleFavorite={props.toggleFavorite}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: ROW_TOP,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleWidth(14),
    width: '100%',
    height: ROW_HEIGHT,
    paddingHorizontal: scaleWidth(20),
  },
  back: { position: 'relative', top: 0, left: 0 },
  middle: { flex: 1, maxWidth: scaleWidth(180), height: ROW_HEIGHT, justifyContent: 'center' },
  tabs: { width: '100%', paddingHorizontal: 0 },
});
