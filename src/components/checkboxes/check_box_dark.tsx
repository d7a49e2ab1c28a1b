/*
 * Draws a card holding a square box, an optional label with an info button, and the caller's
 * children. It keeps no state: a press only calls `onPress`, and the tick changes once the caller
 * passes a new `isChecked`. The box's size and border come from the styles shared with the round
 * variant.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { COLORS, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { BaseText } from '../text/base_text';
import { type CheckBoxProps, checkBoxStyles, InfoButton, Tick } from './check_box_parts';

type Props = CheckBoxProps & { isError?: boolean };

/** Checkbox in a card. Pressing anywhere on the card toggles it. */
export function CheckBoxDark({
  text,
  isChecked,
  onPress,
  hitSlop,
  disabled,
  labelStyle,
  onPressInfo,
  onLayout,
  style,
  isError,
  children,
}: Props) {
  // Falsy without an error, and React Native skips falsy styles. It stands last in both style
  // lists, so its border colour also wins over the caller's `style`.
  const error = isError && styles.error;
  return (
    <TouchableOpacity
      accessibilityLabel={text && i18n.t(text)}
      accessibilityRole="checkbox"
      activeOpacity={0.7}
      aria-checked={isChecked}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={onPress}
      style={[styles.card, style, error]}
    >
      <View style={[checkBoxStyles.box, styles.box, error]}>{isChecked ? <Tick /> : null}</View>
      {text ? (
        <View style={styles.label}>
          <BaseText textKey={text} style={[checkBoxStyles.label, styles.text, labelStyle]} />
          {onPressInfo ? <InfoButton onPress={onPressInfo} onLayout={onLayout} /> : null}
        </View>
      ) : null}
      {children}
    </TouchableOpacity>
  );
}

/**
 * The card's border has the colour of its background, so it stays invisible until an error
 * recolours it, and the layout doesn't shift.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scaleHeight(15),
    paddingLeft: scaleWidth(17),
    paddingRight: scaleWidth(25),
    borderWidth: 1,
    borderColor: COLORS.CATSKILL_WHITE_LIGHT,
    borderRadius: scaleHeight(16),
    backgroundColor: COLORS.CATSKILL_WHITE_LIGHT,
  },
  box: { borderRadius: scaleHeight(6), backgroundColor: COLORS.WHITE },
  error: { borderColor: COLORS.FROLY },
  label: { width: '98%', flexShrink: 1, flexDirection: 'row', alignItems: 'flex-end' },
  text: { ...TEXT.caption, flexShrink: 1, marginLeft: scaleWidth(10) },
});
