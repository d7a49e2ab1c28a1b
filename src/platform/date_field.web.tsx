/*
 * Renders the browser's own date or time input, and uses dayjs to convert between its text and a
 * `Date` in local time.
 */
import dayjs from 'dayjs';

export interface DateFieldProps {
  mode: 'date' | 'time';
  value: Date;
  max?: Date;
  minuteStep?: 1 | 5 | 10 | 15 | 30;
  textColor?: string;
  label: string;
  onChange: (value: Date) => void;
  onDismiss?: () => void;
}

const DATE = 'YYYY-MM-DD';

/**
 * `step` counts seconds, so a `minuteStep` of 15 becomes 900.
 */
export function DateField({ mode, value, max, minuteStep = 1, textColor, label, onChange }: DateFieldProps) {
  const isDate = mode === 'date';
  return (
    <input
      aria-label={label}
      max={max && isDate ? dayjs(max).format(DATE) : undefined}
      onChange={(event) => {
        const text = event.target.value;
        // A cleared field has empty text and is ignored. A time such as "14:30" has no date, so it
        // is joined to the day of `value`.
        if (text) onChange(dayjs(isDate ? text : `${dayjs(value).format(DATE)}T${text}`).toDate());
      }}
      step={isDate ? undefined : minuteStep * 60}
      style={{
        colorScheme: textColor === '#FFFFFF' ? 'dark' : 'light',
        color: textColor,
        background: 'none',
        border: 0,
        font: '20px system-ui',
        padding: 12,
      }}
      type={mode}
      value={dayjs(value).format(isDate ? DATE : 'HH:mm')}
    />
  );
}
