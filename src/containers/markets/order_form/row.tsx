import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { ObservedText } from '@/components/text/observed_text';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';

type Props = { title: AnyText; amount: () => string; currency: string };

/** Row with a title and an amount. If the amount changes, only its text is updated. */
export const Row = ({ title, amount, currency }: Props) => (
  <View accessible style={styles.row}>
    <BaseText textKey={title} style={styles.title} />
    <ObservedText read={() => `${amount()} ${currency}`} style={styles.value} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: scaleWidth(8),
    minHeight: scaleHeight(18),
  },
  title: { ...TEXT.caption, color: INK_ON_DARK.quiet },
  value: { ...TEXT.caption, flexShrink: 1, fontVariant: ['tabular-nums'], color: COLORS.WHITE },
});
