import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { COLORS, HIT_SLOP } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { BaseText } from '../text/base_text';
import { type CheckBoxProps, checkBoxStyles, InfoButton, Tick } from './check_box_parts';

/** Square checkbox. Pressing its label also toggles it. */
export function CheckBox({
  text,
  isChecked,
  onPress,
  hitSlop = HIT_SLOP.REGULAR,
  disabled,
  labelStyle,
  onPressInfo,
  onLayout,
  style,
  children,
}: CheckBoxProps) {
  return (
    <View style={[styles.row, style]}>
      <Pressable
        accessibilityLabel={text && i18n.t(text)}
        accessibilityRole="checkbox"
        aria-checked={isChecked}
        disabled={disabled}
        hitSlop={hitSlop}
        onPress={onPress}
        style={[checkBoxStyles.box, styles.box]}
      >
        {isChecked ? <Tick /> : null}
      </Pressable>
      {text ? (
        <TouchableOpacity
          accessible={false}
          focusable={false}
          activeOpacity={0.9}
          onPress={onPress}
          style={styles.label}
        >
          <BaseText aria-hidden textKey={text} style={[checkBoxStyles.label, styles.text, labelStyle]} />
          {onPressInfo ? <InfoButton onPress={onPressInfo} onLayout={onLayout} /> : null}
        </TouchableOpacity>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'flex-start' },
  box: { borderRadius: scaleHeight(6), backgroundColor: COLORS.PICTON_BLUE_01 },
  label: { flexShrink: 1, flexDirection: 'row', alignItems: 'flex-end', marginLeft: scaleWidth(10) },
  text: { flexShrink: 1 },
});
