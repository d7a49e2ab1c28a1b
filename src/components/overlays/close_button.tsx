import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { COLORS, HIT_SLOP } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { i18n } from '@/translations';
import { Icons } from '../icons/icons';

type Props = { onPress?: () => void; isDark?: boolean; size?: number; style?: StyleProp<ViewStyle> };

/** The cross at the top right of sheets and cards. */
export function CloseButton({ onPress, isDark, size = 18, style }: Props) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={i18n.t('common:close')}
      activeOpacity={0.7}
      hitSlop={HIT_SLOP.REGULAR}
      onPress={onPress}
      style={[styles.button, isDark && styles.dark, style]}
    >
      <Icons type="ant" name="close" size={size} color={isDark ? COLORS.WHITE : COLORS.HAITI} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    width: scaleHeight(30),
    height: scaleHeight(30),
    borderRadius: scaleHeight(6),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  dark: { backgroundColor: COLORS.RHINO_LIGHT_05 },
});
