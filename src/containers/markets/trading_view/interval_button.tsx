import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';

type Props = {
  title: string;
  isActive: boolean;
  onPress: () => void;
  /** Content after the title, such as an arrow. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** Button that selects an interval of the chart. */
export const IntervalButton = ({ title, isActive, onPress, children, style }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-selected={isActive}
    activeOpacity={0.7}
    hitSlop={TOUCH_HEIGHT}
    onPress={onPress}
    style={[styles.button, style]}
  >
    <BaseText style={[styles.title, isActive && styles.active]}>{title}</BaseText>
    {children}
  </TouchableOpacity>
);

const TOUCH_HEIGHT = { top: 7, bottom: 7 };

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleWidth(4),
    minWidth: 44,
    height: 30,
  },
  title: { ...TEXT.detail, color: INK_ON_DARK.quiet },
  active: { color: COLORS.WHITE },
});
