import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

const FADE = scaleHeight(16);

const LIGHT = [`${COLORS.CATSKILL_WHITE}00`, COLORS.CATSKILL_WHITE] as const;
const DARK = [COLORS.PORT_GORE_TRANSPARENT, COLORS.PORT_GORE] as const;

type Props = { height: number; isDark?: boolean };

/**
 * Background of buttons that float over the bottom of a page. The page's content fades out towards the buttons, so that
 * it isn't visible behind them.
 */
export const FadingBackground = ({ height, isDark }: Props) => (
  <LinearGradient
    pointerEvents="none"
    colors={isDark ? DARK : LIGHT}
    locations={[0, FADE / (height + FADE)]}
    style={[styles.background, { height: height + FADE }]}
  />
);

const styles = StyleSheet.create({
  background: { position: 'absolute', bottom: 0, width: '100%' },
});
