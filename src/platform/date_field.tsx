import DateTimePicker from '@react-native-community/datetimepicker';

export interface DateFieldProps {
  mode: 'date' | 'time';
  value: Date;
  max?: Date;
  minuteStep?: 1 | 5 | 10 | 15 | 30;
  textColor?: string;
  label: string;
  onChange: (value: Date) => void;
  /** Android's dialog was left without a choice. */
  onDismiss?: () => void;
}

/** A wheel in the page on iPhones; on Android a dialog that opens as this is mounted. */
export const DateField = (props: DateFieldProps) => (
  <DateTimePicker
    accessibilityLabel={props.label}
    display="spinner"
    maximumDate={props.max}
    minuteInterval={props.minuteStep}
    mode={props.mode}
    onDismiss={props.onDismiss}
    onValueChange={(_event, value) => props.onChange(value)}
    textColor={props.textColor}
    value={props.value}
  />
);
