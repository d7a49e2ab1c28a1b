/*
 * Draws a check icon centred in a small box with rounded corners. It has no unselected state, so a
 * row must leave it out while it isn't selected, as `Account` does.
 */
import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { Icons } from '../../icons/icons';

/** Marks the selected row of a list. */
export const TickBadge = () => (
  <View style={styles.badge}>
    <Icons type="materialCommunity" name="check" size={16} color={COLORS.PICTON_BLUE} />
  </View>
);

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(24),
    height: scaleHeight(24),
    borderRadius: scaleHeight(4),
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
});
