import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import { BaseRow } from './base_row/base_row';
import { RowSwitch } from './base_row/row_switch';

type Props = {
  title: AnyText;
  subtitle: AnyText;
  /**
   * State of the switch, if the caller controls it. The switch then only calls `onSwitch` when it is pressed, and the
   * caller changes the state.
   */
  valueSwitch?: boolean;
  defaultValueSwitcher?: boolean;
  onSwitch?: (isOn: boolean) => void;
};

/** Row with a type of email that the user can switch off. */
export const NotificationSettingsItem = memo(function NotificationSettingsItem(props: Props) {
  const { title, subtitle, valueSwitch, defaultValueSwitcher, onSwitch } = props;
  return (
    <BaseRow title={i18n.t(title)} subtitle={i18n.t(subtitle)} style={styles.row}>
      <RowSwitch name={title} onSwitch={onSwitch} start={defaultValueSwitcher} value={valueSwitch} />
    </BaseRow>
  );
});

const styles = StyleSheet.create({
  row: {
    paddingVertical: scaleHeight(14),
    borderRadius: 0,
    borderBottomWidth: 1,
    borderColor: COLORS.CADET_BLUE_03,
  },
});
