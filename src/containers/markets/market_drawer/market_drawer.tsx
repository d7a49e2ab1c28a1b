import { observer } from 'mobx-react-lite';
import { type RefObject, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/icon_button';
import { SearchInput } from '@/components/inputs/search_input';
import { BaseText } from '@/components/text/base_text';
import { FixedTextSize } from '@/components/text/text_size';
import { COLORS, FONTS, SIZES, TEXT } from '@/config/theme';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import type { MarketRow } from '@/services/market_row';
import { findMarkets } from '../market/find_markets';
import { MarketDrawerItem } from './market_drawer_item';

export const ALL_MARKETS = { query: '', favoritesOnly: false };

type Props = {
  marketsMobile: readonly MarketRow[];
  /** The latest search. Stored outside the drawer's content, which unmounts when the drawer closes. */
  lastSearch: RefObject<typeof ALL_MARKETS>;
};

/** Content of the drawer in which the user searches all markets and switches to one of them. */
export const MarketDrawer = observer(function MarketDrawer({ marketsMobile, lastSearch }: Props) {
  const [search, setSearch] = useState(lastSearch.current);
  const { query, favoritesOnly } = search;
  const change = (changed: Partial<typeof search>) => {
    lastSearch.current = { ...search, ...changed };
    setSearch(lastSearch.current);
  };
  const markets = findMarkets(marketsMobile, query).filter((market) => !favoritesOnly || market.isFavorite);
  return (
    <View style={styles.panel}>
      <View style={styles.header}>
        <BaseText accessibilityRole="header" textKey="markets:title" style={styles.title} />
        <IconButton
          label={favoritesOnly ? 'markets:show_all' : 'markets:show_favourites'}
          name="star"
          size={17}
          color={favoritesOnly ? COLORS.PICTON_BLUE : COLORS.COMET}
          box={40}
          background={COLORS.PORT_GORE_LIGHT_05}
          onPress={() => change({ favoritesOnly: !favoritesOnly })}
        />
      </View>
      <SearchInput
        hasClear
        placeholder="markets:search_placeholder"
        query={query}
        setQuery={(text) => change({ query: text })}
        color={COLORS.AMETHYST_SMOKE}
        style={styles.field}
        placeholderStyle={styles.fieldText}
        wrapperStyle={styles.search}
      />
      <FlatList
        data={markets}
        keyExtractor={({ instrumentId }) => String(instrumentId)}
        renderItem={({ item }) => (
          <FixedTextSize value>
            <MarketDrawerItem item={item} />
          </FixedTextSize>
        )}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.rows}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  panel: {
    flex: 1,
    paddingTop: SIZES.TOP_INSET + scaleHeight(12),
    paddingLeft: scaleWidth(16),
    paddingRight: scaleWidth(12),
    backgroundColor: COLORS.PORT,
  },
  header: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: scaleHeight(12) },
  title: { ...TEXT.heading, paddingTop: scaleHeight(5), color: COLORS.WHITE },
  search: { marginBottom: scaleHeight(16) },
  field: {
    height: scaleHeight(40),
    borderRadius: scaleHeight(6),
    borderBottomWidth: 0,
    backgroundColor: COLORS.RHINO,
    color: COLORS.WHITE,
    fontSize: scaleFont(14),
    lineHeight: scaleFont(17),
  },
  fieldText: { fontFamily: FONTS.REGULAR, fontSize: scaleFont(14), lineHeight: scaleFont(17) },
  rows: { paddingBottom: aboveSystemBar(scaleHeight(30)) },
});
