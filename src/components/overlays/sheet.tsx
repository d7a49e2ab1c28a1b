import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { Layer, type LayerProps } from './layer';
import { PullBar } from './pull_bar';

type Props = LayerProps & {
  /** Height of the sheet. By default, the sheet is as tall as its content. An open keyboard can reduce the height. */
  height?: DimensionValue;
  style?: StyleProp<ViewStyle>;
  barStyle?: StyleProp<ViewStyle>;
};

/** Panel that slides up from the bottom of the window and can be pulled down. */
export function Sheet({ height, style, barStyle, children, ...layer }: Props) {
  return (
    <Layer place={styles.place} {...layer}>
      <View style={[styles.panel, { height }, style]}>
        <PullBar style={[styles.bar, barStyle]} />
        {children}
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end', paddingTop: Math.max(SIZES.TOP_INSET, scaleHeight(20)) },
  panel: {
    flexShrink: 1,
    borderTopLeftRadius: scaleHeight(14),
    borderTopRightRadius: scaleHeight(14),
    backgroundColor: COLORS.WHITE,
    paddingBottom: SIZES.NAVIGATION_BAR,
  },
  bar: { marginBottom: scaleHeight(10) },
});
