import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { NumberText } from '../../text/number_text';

type Props = {
  values: readonly number[];
  decimals: number;
  /** The page's tone, where the line may run through the values. */
  backing?: ColorValue;
  style: StyleProp<ViewStyle>;
};

/** Values along the chart's left edge, the highest first. */
export const AxisLabels = ({ values, decimals, backing, style }: Props) => (
  <View pointerEvents="none" style={[styles.column, style]}>
    {values.map((value, i) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: each label has its fixed place
      <NumberText key={i} decimalScale={decimals} style={[styles.label, { backgroundColor: backing }]}>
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
  // the tone of text at six tenths, on a light page as on a dark one
  label: { color: COLORS.WILD_BLUE_YONDER_B },
});
