import DateTimePicker from '@react-native-community/datetimepicker';
import { useInsertionEffect, useRef, useState } from 'react';
import { platformOS } from './os';

export interface DateFieldProps {
  mode: 'date' | 'time';
  value: Date;
  max?: Date;
  minuteStep?: 1 | 5 | 10 | 15 | 30;
  textColor?: string;
  label: string;
  onChange: (value: Date) => void;
  /** Called when the user cancels the dialog on Android. */
  onDismiss?: () => void;
}

/** Field for a date or a time. Shows a wheel on iPhones and opens a dialog on Android. */
export function DateField(props: DateFieldProps) {
  const latest = useRef(props);
  useInsertionEffect(() => {
    latest.current = props;
  });
  // Keeps `value`, `onValueChange` and `onDismiss` unchanged while Android's dialog is open. If one of them changed,
  // the dialog would reopen and lose the date that the user has selected.
  const [opened] = useState({
    value: props.value,
    onValueChange: (_event: unknown, value: Date) => latest.current.onChange(value),
    onDismiss: () => latest.current.onDismiss?.(),
  });
  return (
    <DateTimePicker
      {...opened}
      accessibilityLabel={props.label}
      display="spinner"
      maximumDate={props.max}
      minuteInterval={props.minuteStep}
      mode={props.mode}
      textColor={props.textColor}
      value={platformOS.isAndroid ? opened.value : props.value}
    />
  );
}
