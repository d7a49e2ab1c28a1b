/*
 * Draws a centred text link that works as a button, with the touchable area taking the tap.
 */
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import type { TextKey } from '@/translations';

/**
 * `style` is applied after the button's own style, so a caller can also override the minimum
 * height that keeps the tap area 44 points tall.
 */
type Props = { text: TextKey; onPress: () => unknown; style?: StyleProp<ViewStyle> };

/** Text button for a secondary action. */
export const LinkButton = ({ text, onPress, style }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.7}
    onPress={onPress}
    style={[styles.button, style]}
  >
    <BaseText textKey={text} style={styles.text} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  button: { alignSelf: 'center', justifyContent: 'center', minHeight: 44 },
  text: {
    ...TEXT.body,
    fontFamily: FONTS.SEMI,
    color: INK.link,
  },
});
