import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

/** Handle at the top of sheets and modal pages that can be pulled down. */
export const PullBar = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[styles.bar, style]} />;

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'center',
    width: scaleWidth(110),
    height: 4,
    marginTop: scaleHeight(10),
    borderRadius: 2,
    backgroundColor: COLORS.MISCHKA,
  },
});
