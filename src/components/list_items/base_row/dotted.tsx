import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import { BaseText } from '../../text/base_text';

type Props = {
  left: string;
  right: string;
  /** Diameter of the dot between `left` and `right`. */
  dot?: number;
  dotColor?: ColorValue;
  /** True to move `right` to a new line if `left` and `right` don't fit on one line. */
  wraps?: boolean;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
};

/** Shows two strings with a dot between them, such as the symbols of a currency pair. */
export const Dotted = ({
  left,
  right,
  dot = 4,
  dotColor = COLORS.REGENT_GRAY,
  wraps,
  style,
  children,
}: Props) => (
  <View style={[styles.line, wraps && styles.wrapping]}>
    <BaseText style={style}>{left}</BaseText>
    <View style={{ width: dot, height: dot, borderRadius: dot / 2, backgroundColor: dotColor }} />
    <BaseText style={style}>{right}</BaseText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(4) },
  wrapping: { flexWrap: 'wrap' },
});
