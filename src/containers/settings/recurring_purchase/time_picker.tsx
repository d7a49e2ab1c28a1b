/*
 * Lets the user choose a time with one shared date field that reaches `confirm` in two ways. On
 * iOS, the wheel keeps the turned time in local state until a button passes it on. Elsewhere, the
 * field reports its change directly to `confirm`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { WheelSheet } from '@/components/modals/currency_choosing_modal/symbol_sheet';
import { SIZES } from '@/config/theme';
import { DateField } from '@/platform/date_field';
import { platformOS } from '@/platform/os';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';

type Choice = {
  value: Date;
  /** Called with the chosen time. Must also hide the picker. */
  confirm: (time: Date) => void;
};
type Props = Choice & { isVisible: boolean; hide: () => void };

/** Picker for a time in steps of 30 minutes. Shows a wheel on iPhones and the system's dialog on Android. */
export function TimePicker({ isVisible, hide, ...choice }: Props) {
  if (platformOS.isIOS)
    return (
      <WheelSheet title="recurring_purchase:time" isVisible={isVisible} hide={hide}>
        <Wheel {...choice} />
      </WheelSheet>
    );
  // The field has no visibility prop here, so it is mounted only while the picker is visible.
  return isVisible ? <TimeField value={choice.value} onChange={choice.confirm} onDismiss={hide} /> : null;
}

function Wheel({ value, confirm }: Choice) {
  // Starts from `value` and doesn't follow later changes of it while mounted. Closing the sheet
  // without the button leaves the caller's time as it was.
  const [turned, setTurned] = useState(value);
  return (
    <View style={styles.content}>
      <View style={styles.wheel}>
        <TimeField value={turned} onChange={setTurned} />
      </View>
      <BaseButton gradient text="common:confirm" onPress={() => confirm(turned)} />
    </View>
  );
}

/**
 * The wheel passes no `onDismiss`, because its sheet handles hiding.
 */
const TimeField = (props: { value: Date; onChange: (time: Date) => void; onDismiss?: () => void }) => (
  <DateField mode="time" minuteStep={30} label={i18n.t('recurring_purchase:time')} {...props} />
);

const styles = StyleSheet.create({
  content: {
    gap: scaleHeight(20),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: SIZES.SHEET_FOOT,
  },
  wheel: { alignItems: 'center' },
});
