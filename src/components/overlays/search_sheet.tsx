import type { ReactElement, ReactNode } from 'react';
import { FlatList, Keyboard, StyleSheet, View } from 'react-native';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { SearchInput } from '../inputs/search_input';
import { BaseText } from '../text/base_text';
import { cardStyles } from './card_styles';
import { CloseButton } from './close_button';
import { Sheet } from './sheet';

type Props<Item> = {
  isVisible: boolean;
  hide: () => void;
  height: number;
  title: AnyText;
  placeholder: AnyText;
  query: string;
  setQuery: (query: string) => void;
  items: readonly Item[];
  keyOf: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
  /** Element to show if `items` is empty. */
  empty?: ReactElement;
  /** Element that floats over the bottom of the sheet. */
  footer?: ReactNode;
};

/** Tall sheet for finding an item in a long list. Closing the sheet also closes the keyboard. */
export function SearchSheet<Item>({
  isVisible,
  hide,
  height,
  title,
  placeholder,
  query,
  setQuery,
  items,
  keyOf,
  renderItem,
  empty,
  footer,
}: Props<Item>) {
  const close = () => {
    hide();
    Keyboard.dismiss();
  };
  return (
    <Sheet
      isVisible={isVisible}
      hide={close}
      name={title}
      hasClose
      height={height}
      backdrop={COLORS.BLACK}
      backdropOpacity={0.5}
      backdropExitMs={400}
    >
      <View style={styles.header}>
        <BaseText accessibilityRole="header" textKey={title} style={cardStyles.centredTitle} />
        <CloseButton onPress={close} size={20} style={styles.close} />
      </View>
      <SearchInput placeholder={placeholder} query={query} setQuery={setQuery} />
      <FlatList
        data={items}
        keyExtractor={keyOf}
        renderItem={({ item }) => renderItem(item)}
        initialNumToRender={25}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={empty}
        contentContainerStyle={styles.rows}
        style={styles.list}
      />
      {footer}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: scaleHeight(34), justifyContent: 'center', marginHorizontal: scaleWidth(16) },
  close: { position: 'absolute', right: 0 },
  list: { flex: 1 },
  rows: { paddingHorizontal: scaleWidth(16), paddingBottom: Math.max(scaleHeight(30), SIZES.SHEET_FOOT) },
});
