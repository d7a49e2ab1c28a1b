import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS } from '@/config/theme';
import { scaleFont } from '@/platform/scale';
import type { TextKey } from '@/translations';

type Props = { text: TextKey; onPress: () => unknown; style?: StyleProp<ViewStyle> };

/** For what only some people need: words without a frame. */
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
    color: COLORS.PICTON_BLUE,
    fontFamily: FONTS.SEMI,
    fontSize: scaleFont(15),
    lineHeight: scaleFont(20),
  },
});
