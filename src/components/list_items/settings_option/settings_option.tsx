import { memo, type ReactElement } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import type { IconName, IconSet } from '../../icons/icon_sets';
import { Icons } from '../../icons/icons';
import { BaseText } from '../../text/base_text';
import { BaseRow } from '../base_row/base_row';
import { RowSwitch } from '../base_row/row_switch';

type Props = {
  textKey: AnyText;
  /** A glyph's name, or something drawn already. */
  icon?: IconName | ReactElement;
  iconType?: IconSet;
  iconStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Without it the row has a switch. */
  onPress?: () => void;
  /** Shown before the arrow. */
  value?: string;
  /** In the colour of a warning, without an arrow. */
  logoutMode?: boolean;
  disabled?: boolean;
  /** What the switch shows, when the owner decides that; `onSwitch` is then a request to toggle. */
  valueSwitch?: boolean;
  /** How a switch starts that decides by itself. */
  defaultValueSwitcher?: boolean;
  onSwitch?: (isOn: boolean) => void;
};

/** A row of the settings. */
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
  row: { minHeight: scaleHeight(48) }, // the space between rows can be pressed too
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
