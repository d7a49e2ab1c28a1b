import type { AlertButton } from 'react-native';
import { READING_MS } from '@/platform/touch_guard';

/** Presses a button of an alert, as if the user had taken the time to read the alert. */
export function pressAlertButton(button: AlertButton | undefined) {
  const { now } = Date;
  Date.now = () => now() + READING_MS;
  button?.onPress?.();
  Date.now = now;
}
