/*
 * Draws a framed list with a title on the left and a right-aligned value for each row. The rows
 * appear in the order given, and the caller formats the values, as nothing is calculated or added
 * up here.
 */
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';

/**
 * The title also serves as the React key, so it must be unique within one list.
 */
type OrderRow = { title: AnyText; value: string };

type Props = {
  rows: readonly OrderRow[];
  /** True if the last row contains the sum of the others. It is then separated from them. */
  hasSum?: boolean;
};

/** Shows the details of an order in a frame, one per line. */
export const OrderRows = ({ rows, hasSum }: Props) => (
  <View style={styles.frame}>
    {rows.map(({ title, value }, index) => {
      // Only the position marks the sum: with three rows and `hasSum`, the row with index 2 gets
      // the line above it and the bolder value. The caller must therefore put the sum last.
      const isSum = hasSum && index === rows.length - 1;
      return (
        <View key={title} accessible style={[styles.row, isSum && styles.sum]}>
          <BaseText textKey={title} style={styles.title} />
          <BaseText style={[styles.value, isSum && styles.sumValue]}>{value}</BaseText>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  frame: {
    alignSelf: 'stretch',
    paddingVertical: scaleHeight(6),
    borderWidth: 1,
    borderColor: COLORS.MYSTIC,
    borderRadius: scaleHeight(12),
  },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: scaleWidth(12),
    paddingVertical: scaleHeight(7),
    paddingHorizontal: scaleWidth(14),
  },
  sum: {
    marginTop: scaleHeight(6),
    paddingTop: scaleHeight(12),
    borderTopWidth: 1,
    borderTopColor: COLORS.MYSTIC,
  },
  title: { ...TEXT.detail, color: INK.quiet },
  value: {
    ...TEXT.detail,
    fontFamily: FONTS.MEDIUM,
    flex: 1,
    textAlign: 'right',
  },
  sumValue: { fontFamily: FONTS.SEMI },
});
