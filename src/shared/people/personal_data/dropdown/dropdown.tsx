import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { withOpener } from '@/components/buttons/opener';
import { Icons } from '@/components/icons/icons';
import { FIELD_TEXT } from '@/components/inputs/input_styles';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, HIT_SLOP, INK, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';

type Props = {
  label: AnyText;
  /** Text of the selected value, or an empty string. */
  value: string;
  /** Icon before the selected value. */
  icon?: ReactNode;
  /** Rotation of the arrow at the end of the field, in degrees. `useArrow` provides it. */
  rotation: SharedValue<number>;
  onPress: () => void;
  /** Called when the user presses the label. If given, the label is a button with an info icon. */
  onPressHeader?: () => void;
  /** True for light backgrounds. The text is then dark. */
  isDark?: boolean;
  disabled?: boolean;
};

/**
 * Field for choosing a value from a list. When the user presses the field, `onPress` must open the list and turn the
 * arrow of the field.
 */
export function Dropdown({ label, value, icon, rotation, onPress, onPressHeader, isDark, disabled }: Props) {
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${rotation.get()}deg` }] }));
  const labelColor = (isDark ? INK : INK_ON_DARK).quiet;
  const color = isDark ? COLORS.HAITI : COLORS.WHITE;
  return (
    <View style={disabled && styles.faded}>
      <TouchableOpacity
        accessibilityLabel={onPressHeader && `${i18n.t(label)} ${i18n.t('common:learn_more')}`}
        accessibilityRole={onPressHeader && 'button'}
        activeOpacity={0.7}
        disabled={!onPressHeader}
        hitSlop={HIT_SLOP.MEDIUM}
        onPress={onPressHeader}
        style={styles.header}
      >
        <BaseText capitalize textKey={label} style={[styles.label, { color: labelColor }]} />
        {onPressHeader ? (
          <Icons type="entypo" name="info-with-circle" size={15} color={labelColor} style={styles.info} />
        ) : null}
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityLabel={i18n.t(label)}
        accessibilityRole="button"
        accessibilityValue={{ text: value }}
        activeOpacity={0.7}
        disabled={disabled}
        onPress={withOpener(onPress)}
        style={styles.field}
      >
        {icon}
        <BaseText numberOfLines={1} style={[styles.value, { color }, !value && styles.placeholder]}>
          {value || i18n.t('common:select')}
        </BaseText>
        <Animated.View style={turned}>
          <Icons type="material" name="keyboard-arrow-down" size={26} color={color} />
        </Animated.View>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  faded: { opacity: 0.5 },
  header: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '100%' },
  label: { flexShrink: 1, ...TEXT.caption, fontFamily: FONTS.MEDIUM },
  info: { marginLeft: scaleWidth(6) },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(10),
    minHeight: Math.max(44, scaleHeight(44)),
    borderBottomWidth: 2,
    borderColor: COLORS.CADET_BLUE_03,
  },
  value: { flex: 1, ...FIELD_TEXT },
  placeholder: { color: COLORS.CADET_BLUE, fontFamily: FONTS.LIGHT },
});
