/*
 * Places an outlined and a filled button in a row of equal shares, built from two `BaseButton`s.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { BaseButton } from './base_button';

type Choice = { text: TextKey; onPress: () => unknown };
/**
 * `height` also goes to the gradient, which would otherwise keep the standard height of
 * `BaseButton`.
 */
type Props = { quiet: Choice; main: Choice; height?: number; style?: StyleProp<ViewStyle> };

/** Two buttons side by side. The `quiet` one is outlined, the `main` one is filled. */
export const ButtonPair = ({ quiet, main, height = scaleHeight(60), style }: Props) => (
  <View style={[styles.pair, style]}>
    <BaseButton {...quiet} style={[styles.button, styles.quiet, { height }]} />
    <BaseButton gradient {...main} style={[styles.button, { height }]} gradientStyle={{ height }} />
  </View>
);

/**
 * `width: 'auto'` undoes the full width of `BaseButton`. The border without a fill makes the quiet
 * label take the link colour.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: scaleWidth(12) },
  button: { flex: 1, width: 'auto' },
  quiet: { borderWidth: 1, borderColor: COLORS.PICTON_BLUE },
});
