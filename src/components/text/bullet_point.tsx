import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { COLORS, TEXT } from '@/config/theme';
import { scaleFont, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { BaseText } from './base_text';

type Props = { textKey: AnyText; color?: ColorValue; style?: StyleProp<TextStyle> };

/** Item of a bulleted list. */
export const BulletPoint = ({ textKey, color = COLORS.PICTON_BLUE, style }: Props) => (
  <View style={styles.point}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <BaseText textKey={textKey} style={[styles.text, style]} />
  </View>
);

const styles = StyleSheet.create({
  point: { flexDirection: 'row' },
  dot: { width: 6, height: 6, marginTop: scaleFont(7), marginRight: scaleWidth(10), borderRadius: 3 },
  text: { ...TEXT.body, flex: 1 },
});
