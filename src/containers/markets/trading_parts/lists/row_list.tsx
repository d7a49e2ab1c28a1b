import { type ReactElement, useDeferredValue } from 'react';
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
  /** True on a page that scrolls as a whole. False inside a sheet, where the list scrolls by itself. */
  simpleView?: boolean;
};

/** Number of rows in the first render. The remaining rows follow without blocking the screen. */
const FIRST_ROWS = 10;

/** List of orders or trades on the trading screens. */
export function RowList<Item>({ simpleView, ...list }: Props<Item>) {
  if (simpleView) return <PageRows {...list} />;
  const { rows, keyOf, draw, header, emptyText } = list;
  return (
    <SheetList
      data={rows}
      initialNumToRender={FIRST_ROWS}
      keyExtractor={(row) => String(keyOf(row))}
      renderItem={({ item }) => draw(item)}
      ListHeaderComponent={header}
      ListEmptyComponent={emptyText && <Empty text={emptyText} />}
    />
  );
}

function PageRows<Item>({ rows, keyOf, draw, header, emptyText }: Props<Item>) {
  const drawn = useDeferredValue(rows, rows.length > FIRST_ROWS ? rows.slice(0, FIRST_ROWS) : undefined);
  return (
    <View style={styles.page}>
      {header}
      {emptyText && !drawn.length ? <Empty text={emptyText} /> : null}
      {drawn.map((row) => (
        <View key={keyOf(row)}>{draw(row)}</View>
      ))}
    </View>
  );
}

const Empty = ({ text }: { text: TextKey }) => <BaseText textKey={text} style={styles.empty} />;

const styles = StyleSheet.create({
  /** The minimum height prevents the page from jumping when the user switches from a long list to a short one. */
  page: { minHeight: SIZES.SCREEN_HEIGHT - 240 },
  empty: {
    ...TEXT.label,
    marginTop: scaleHeight(12),
    marginHorizontal: scaleWidth(20),
    textAlign: 'center',
    color: INK_ON_DARK.quiet,
  },
});
