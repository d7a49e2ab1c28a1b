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
  /** Called when the user cancels Android's dialog. */
  onDismiss?: () => void;
}

/** Shows a wheel on iPhones and opens a dialog on Android. */
export function DateField(props: DateFieldProps) {
  const latest = useRef(props);
  useInsertionEffect(() => {
    latest.current = props;
  });
  // Android's dialog reopens and loses the user's choice if one of these props changes.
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
