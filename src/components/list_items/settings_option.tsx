import { memo, type ReactElement } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import type { IconName, IconSet } from '../icons/icon_sets';
import { Icons } from '../icons/icons';
import { BaseText } from '../text/base_text';
import { BaseRow } from './base_row/base_row';
import { RowSwitch } from './base_row/row_switch';

type Props = {
  textKey: AnyText;
  /** Name of an icon, or a rendered element. */
  icon?: IconName | ReactElement;
  iconType?: IconSet;
  iconStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Called when the user presses the row. Rows with this function have an arrow, and rows without it have a switch. */
  onPress?: () => void;
  /** Current value of the setting, shown before the arrow. */
  value?: string;
  /** True to show the row in a warning colour and without an arrow. */
  logoutMode?: boolean;
  disabled?: boolean;
  /**
   * State of the switch, if the caller controls it. The switch then only calls `onSwitch` when it is pressed, and the
   * caller changes the state.
   */
  valueSwitch?: boolean;
  /** Initial state of a switch that keeps its own state. */
  defaultValueSwitcher?: boolean;
  onSwitch?: (isOn: boolean) => void;
};

/** Row of the settings, which opens a page or has a switch. */
export const SettingsOption = memo(function SettingsOption(props: Props) {
  const { textKey, icon, iconType, iconStyle, titleStyle, onPress, value } = props;
  const { logoutMode, disabled, valueSwitch, defaultValueSwitcher, onSwitch } = props;
  const warning = logoutMode && styles.warning;
  return (
    <BaseRow
      disabled={disabled}
      onPress={onPress}
      icon={
        <View style={styles.icon}>
          {typeof icon === 'string' ? (
            <Icons type={iconType} name={icon} size={14} style={[styles.glyph, warning, iconStyle]} />
          ) : (
            icon
          )}
        </View>
      }
      title={i18n.t(textKey)}
      titleStyle={[titleStyle, warning]}
      style={[styles.row, disabled && styles.faded]}
    >
      {onPress ? (
        <>
          {value ? <BaseText style={styles.current}>{value}</BaseText> : null}
          {logoutMode ? null : <Icons name="arrow_forward" color={COLORS.CADET_BLUE} />}
        </>
      ) : (
        <RowSwitch
          name={textKey}
          disabled={disabled}
          onSwitch={onSwitch}
          start={defaultValueSwitcher}
          value={valueSwitch}
        />
      )}
    </BaseRow>
  );
});

const styles = StyleSheet.create({
  // Makes the rows tall enough to leave no gaps between them, so that every press hits a row.
  row: { minHeight: scaleHeight(48) },
  faded: { opacity: 0.4 },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(26),
    height: scaleHeight(26),
    borderRadius: 4,
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  glyph: { color: COLORS.PICTON_BLUE },
  warning: { color: COLORS.MANDY_BRIGHT },
  current: { ...TEXT.row, fontFamily: FONTS.REGULAR, color: INK.quiet },
});
