import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

/** The height of a bar at the foot of a wallet. */
export const BAR = scaleHeight(100) + SIZES.NAVIGATION_BAR;
const FADE = scaleHeight(16);

const LIGHT = [`${COLORS.CATSKILL_WHITE}00`, COLORS.CATSKILL_WHITE] as const;
const DARK = [COLORS.PORT_GORE_TRANSPARENT, COLORS.PORT_GORE] as const;

/** Nothing reads through such a bar: what scrolls behind it goes out just above. */
export const BarGround = ({ isDark }: { isDark: boolean }) => (
  <LinearGradient
    pointerEvents="none"
    colors={isDark ? DARK : LIGHT}
    locations={[0, FADE / (BAR + FADE)]}
    style={styles.ground}
  />
);

const styles = StyleSheet.create({
  ground: { position: 'absolute', bottom: 0, width: '100%', height: BAR + FADE },
});
