import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { SheetList } from '@/components/snap_sheet/sheet_list';
import { BaseText } from '@/components/text/base_text';
import { INK_ON_DARK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';

type Props<Item> = {
  rows: readonly Item[];
  keyOf: (row: Item) => number;
  draw: (row: Item) => ReactElement;
  header?: ReactElement;
  emptyText?: TextKey;
  /** The page around it scrolls; a sheet leaves that to its list. */
  simpleView?: boolean;
};

/** So many rows are drawn at first, and on a page at most. */
const FIRST_ROWS = 25;

/** The lists of the trading screens. */
export function RowList<Item>({ rows, keyOf, draw, header, emptyText, simpleView }: Props<Item>) {
  const empty = emptyText ? <BaseText textKey={emptyText} style={styles.empty} /> : undefined;
  if (!simpleView)
    return (
      <SheetList
        data={rows}
        initialNumToRender={FIRST_ROWS}
        keyExtractor={(row) => String(keyOf(row))}
        renderItem={({ item }) => draw(item)}
        ListHeaderComponent={header}
        ListEmptyComponent={empty}
      />
    );
  return (
    <View style={styles.page}>
      {header}
      {rows.length ? null : empty}
      {rows.slice(0, 2 * FIRST_ROWS).map((row) => (
        <View key={keyOf(row)}>{draw(row)}</View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { minHeight: SIZES.SCREEN_HEIGHT - 240 }, // the page stays where it is when a short list takes the place of a long one
  empty: {
    ...TEXT.label,
    marginTop: scaleHeight(12),
    marginHorizontal: scaleWidth(20),
    textAlign: 'center',
    color: INK_ON_DARK.quiet,
  },
});
