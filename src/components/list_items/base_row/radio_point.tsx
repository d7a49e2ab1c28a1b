/*
 * Draws a radio button's ring, with a dot inside while it is on. It handles no presses, so the
 * surrounding row must do that.
 */
import { StyleSheet, View } from 'react-native';
import { COLORS, INK } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

type Props = {
  isOn: boolean;
  /**
   * Diameter of the dot before scaling. Up to 16 it is a full circle, because its corner radius is
   * 8.
   */
  dot?: number;
};

/** Shows a ring that is filled if its row is selected. */
export const RadioPoint = ({ isOn, dot = 14 }: Props) => (
  <View style={[styles.ring, !isOn && styles.off]}>
    {isOn ? <View style={[styles.dot, { width: scaleHeight(dot), height: scaleHeight(dot) }]} /> : null}
  </View>
);

const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(24),
    height: scaleHeight(24),
    borderWidth: 1,
    borderColor: COLORS.PICTON_BLUE,
    borderRadius: scaleHeight(12),
  },
  off: { borderColor: INK.quiet },
  dot: { borderRadius: scaleHeight(8), backgroundColor: COLORS.PICTON_BLUE },
});
