import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';

type Props = { title: TextKey; value: string; isSum?: boolean };

/** Row with a label and an amount in the summary of an order. */
export const OrderFigure = ({ title, value, isSum }: Props) => (
  <View accessible style={styles.line}>
    <BaseText textKey={title} style={[styles.title, isSum && styles.sum]} />
    <BaseText style={[styles.value, isSum && styles.sum]}>{value}</BaseText>
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: scaleWidth(12),
  },
  title: { ...TEXT.detail, color: INK.quiet },
  value: { ...TEXT.detail, fontVariant: ['tabular-nums'], color: INK.quiet },
  sum: { color: COLORS.HAITI, fontFamily: FONTS.SEMI },
});
