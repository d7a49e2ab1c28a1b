import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { toggleFavoriteProduct } from '@/actions/account/favorites';
import { NothingFound } from '@/components/search_bar/nothing_found';
import { COLORS } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { ContextMenu } from '@/platform/context_menu';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { UnitPrices } from '@/services/trading/portfolio';
import { useStores } from '@/stores/context';
import { getWallets, type WalletCardData, WalletTab } from './get_wallets';
import { openWallet } from './open_wallet';
import { CARD_HEIGHT, NARROW, Wallet } from './wallet';
import { WalletTabs } from './wallet_tabs';

const NO_PRICES: number[] = [];

/** The account's products as cards, by tab or by what is searched for. */
export const WalletPanel = observer(({ prices }: { prices: UnitPrices }) => {
  const appStore = useStores();
  const { chartData, marketsMobile: markets } = appStore.marketStore;
  const { accountPositions: positions, userData } = appStore.userStore;
  const navigation = useAppNavigation();
  const favourites = userData?.favoriteProducts ?? [];
  const [tab, setTab] = useState(favourites.length ? WalletTab.Favourites : WalletTab.Crypto);
  const [search, setSearch] = useState('');
  const cards = useRef<FlatList>(null);

  const chooseTab = (chosen: WalletTab) => {
    if (chosen === tab) return;
    cards.current?.scrollToOffset({ offset: 0, animated: false });
    setTab(chosen);
  };
  const open = useCallback(
    (wallet: WalletCardData) => openWallet(appStore, navigation, wallet),
    [appStore, navigation],
  );
  const toggleFavourite = async ({ productId }: WalletCardData) => {
    await toggleFavoriteProduct(appStore, productId);
    if (!appStore.userStore.userData?.favoriteProducts.length) setTab(WalletTab.Crypto);
  };

  return (
    <View style={styles.panel}>
      <WalletTabs
        tab={tab}
        setTab={chooseTab}
        hasFavourites={favourites.length > 0}
        search={search}
        setSearch={setSearch}
      />
      <FlatList
        ref={cards}
        horizontal
        data={getWallets({ positions, favourites, markets, prices }, tab, search)}
        keyExtractor={({ productId }) => String(productId)}
        renderItem={({ item }) => (
          <ContextMenu actions={menuOf(item)} onPick={() => toggleFavourite(item)}>
            <Wallet
              data={item}
              chartData={chartData.get(item.instrumentId ?? 0) ?? NO_PRICES}
              onPress={open}
            />
          </ContextMenu>
        )}
        initialNumToRender={3}
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        ListEmptyComponent={<NothingFound width={NARROW} height={CARD_HEIGHT} />}
        contentContainerStyle={styles.cards}
      />
    </View>
  );
});

const menuOf = ({ isFavourite }: WalletCardData) => [
  isFavourite
    ? { key: 'remove', title: 'Remove from Favourites', image: 'star.fill' }
    : { key: 'add', title: 'Add wallet to Favourites', image: 'star' },
];

const styles = StyleSheet.create({
  panel: {
    paddingBottom: scaleHeight(12),
    borderTopLeftRadius: scaleHeight(20),
    borderTopRightRadius: scaleHeight(20),
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  cards: { paddingHorizontal: scaleWidth(16), gap: scaleWidth(8) },
});
