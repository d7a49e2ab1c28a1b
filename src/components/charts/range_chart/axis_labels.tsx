import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { INK, INK_ON_DARK } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { NumberText } from '../../text/number_text';

type Props = {
  values: readonly number[];
  decimals: number;
  isDark?: boolean;
  style: StyleProp<ViewStyle>;
};

/** Shows values along the left edge of a chart, from top to bottom. */
export const AxisLabels = ({ values, decimals, isDark, style }: Props) => (
  <View aria-hidden pointerEvents="none" style={[styles.column, style]}>
    {values.map((value, i) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: each label has its fixed place
      <NumberText key={i} decimalScale={decimals} style={[styles.label, isDark && styles.dark]}>
        {value}
      </NumberText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    top: scaleHeight(-10),
    left: scaleWidth(16),
    alignItems: 'flex-start',
    justifyContent: 'space-between',
  },
  label: { color: INK.quiet },
  dark: { color: INK_ON_DARK.quiet },
});
