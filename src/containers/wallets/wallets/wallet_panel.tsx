/*
 * Combines the account's positions, the favourites, the markets and the unit prices into cards,
 * narrowed by the selected tab and the search text. Both of these live here as state, and the tabs
 * component only reports changes to them. A press on a card opens the wallet, while its context
 * menu adds the product to the favourites or removes it. Store changes redraw the panel, so a
 * favourite toggled elsewhere shows up here too.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import { toggleFavoriteProduct } from '@/actions/account/favorites';
import { CardStrip } from '@/components/card_strip/card_strip';
import { NothingFound } from '@/components/card_strip/nothing_found';
import { useLatest } from '@/listeners/use_latest';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { ContextMenu } from '@/platform/context_menu';
import type { UnitPrices } from '@/services/trading/portfolio';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { getWallets, type WalletCardData, WalletTab } from './get_wallets';
import { openWallet } from './open_wallet';
import { CARD_HEIGHT, Wallet } from './wallet';
import { WalletTabs } from './wallet_tabs';

/**
 * One shared array for cards without prices. A new empty array on each render would differ by
 * identity, and Wallet would redraw each time.
 */
const NO_PRICES: number[] = [];

/** Searchable row of cards with the account's wallets. Tabs separate favourites, crypto-assets and currencies. */
export const WalletPanel = observer(({ prices }: { prices: UnitPrices }) => {
  const appStore = useStores();
  const { chartData, marketsMobile: markets } = appStore.marketStore;
  const { accountPositions: positions, userData } = appStore.userStore;
  const navigation = useAppNavigation();
  const favorites = userData?.favoriteProducts ?? [];
  // The initial value counts only on the first render. Favourites that arrive later don't switch
  // the tab.
  const [tab, setTab] = useState(favorites.length ? WalletTab.Favorites : WalletTab.Crypto);
  const [search, setSearch] = useState('');
  const cards = useRef<FlatList>(null);

  // The tab for favourites disappears when the last favourite is removed, so select another tab.
  if (tab === WalletTab.Favorites && !favorites.length) setTab(WalletTab.Crypto);

  const selectTab = useLatest((selected: WalletTab) => {
    // Pressing the selected tab again keeps the scroll position.
    if (selected === tab) return;
    // The same list shows the cards of every tab, so it must return to its start. Otherwise a
    // short tab could open at the offset of a long one.
    cards.current?.scrollToOffset({ offset: 0, animated: false });
    setTab(selected);
  });
  // Wallet compares its handler by identity, so this function must stay the same between renders.
  const open = useCallback(
    (wallet: WalletCardData) => openWallet(appStore, navigation, wallet),
    [appStore, navigation],
  );

  // The menu holds a single action, so onPick needs no key and simply toggles the favourite.
  return (
    <CardStrip
      ref={cards}
      cards={getWallets({ positions, favorites, markets, prices }, tab, search)}
      renderItem={({ item }) => (
        <ContextMenu actions={getMenu(item)} onPick={() => toggleFavoriteProduct(appStore, item.productId)}>
          <Wallet data={item} chartData={chartData.get(item.instrumentId ?? 0) ?? NO_PRICES} onPress={open} />
        </ContextMenu>
      )}
      ListEmptyComponent={<NothingFound height={CARD_HEIGHT} />}
    >
      <WalletTabs
        tab={tab}
        setTab={selectTab}
        hasFavorites={favorites.length > 0}
        search={search}
        setSearch={setSearch}
      />
    </CardStrip>
  );
});

/**
 * Offers the opposite of the product's current state: "remove" for a favourite and "add" for any
 * other product.
 */
const getMenu = ({ isFavorite }: WalletCardData) => [
  isFavorite
    ? { key: 'remove', title: i18n.t('markets:remove_favourite'), image: 'star.fill' }
    : { key: 'add', title: i18n.t('wallets:add_favourite'), image: 'star' },
];
