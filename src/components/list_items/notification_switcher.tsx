/*
 * Draws a security alert as a titled row with a switch that starts in the given position and can
 * be disabled.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import { BaseRow } from './base_row/base_row';
import { RowSwitch } from './base_row/row_switch';

type Props = { textKey: AnyText; disabled?: boolean; defaultValueSwitcher?: boolean };

/** Row with a switch for a security alert. The app doesn't save the state of the switch. */
export const NotificationSwitcher = memo(function NotificationSwitcher(props: Props) {
  // `defaultValueSwitcher` is only the starting position. The switch gets neither a controlled
  // value nor a callback, so the caller isn't told when the user flips it.
  const { textKey, disabled, defaultValueSwitcher } = props;
  return (
    <BaseRow title={i18n.t(textKey)} style={styles.row}>
      <RowSwitch
        name={textKey}
        disabled={disabled}
        disabledStyle={styles.faded}
        start={defaultValueSwitcher}
      />
    </BaseRow>
  );
});

/**
 * `faded` is passed separately as the disabled style, so it belongs to the switch and not to the
 * whole row.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: scaleHeight(65),
    borderRadius: 0,
    borderBottomWidth: 1,
    borderColor: COLORS.CADET_BLUE_03,
  },
  faded: { opacity: 0.5 },
});
