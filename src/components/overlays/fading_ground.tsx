import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

const FADE = scaleHeight(16);

const LIGHT = [`${COLORS.CATSKILL_WHITE}00`, COLORS.CATSKILL_WHITE] as const;
const DARK = [COLORS.PORT_GORE_TRANSPARENT, COLORS.PORT_GORE] as const;

type Props = { height: number; isDark?: boolean };

/** Lies under what floats over the foot of a page: what scrolls behind goes out just above, and nothing reads through. */
export const FadingGround = ({ height, isDark }: Props) => (
  <LinearGradient
    pointerEvents="none"
    colors={isDark ? DARK : LIGHT}
    locations={[0, FADE / (height + FADE)]}
    style={[styles.ground, { height: height + FADE }]}
  />
);

const styles = StyleSheet.create({
  ground: { position: 'absolute', bottom: 0, width: '100%' },
});
