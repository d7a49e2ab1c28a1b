import { Alert } from 'react-native';
import { getAppState, onAppState } from './app_state';
import { platformOS } from './os';
import { touchGuard } from './touch_guard';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

/**
 * Shows the system's alert, which stays open until the user presses a button. If the user presses it before they can
 * have read the alert, the alert appears again. If `buttons` is missing, the alert has an "OK" button.
 */
export function alert(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]): void {
  const answers = buttons.map((button) => ({
    ...button,
    onPress() {
      if (!touchGuard.acceptDialogPress()) return show();
      // Android closed the previous alert when this one opened, so show the previous alert again. Do this before calling
      // `onPress`, which may open another alert that must be on top.
      replacedAlerts.pop()?.();
      button.onPress?.();
    },
  }));
  const show = () => {
    // Android shows no alerts in the background.
    if (platformOS.isAndroid && getAppState() !== 'active') return showWhenActive(show);
    touchGuard.handleDialogShown();
    if (!platformOS.isAndroid) return Alert.alert(title, message, answers);
    // Android shows only one alert at a time, and closes the previous one.
    Alert.alert(title, message, answers, { onDismiss: () => replacedAlerts.push(show) });
  };
  show();
}

/** Functions that show the alerts again that Android has closed. The alert that was closed last is the last one. */
const replacedAlerts: (() => void)[] = [];

function showWhenActive(show: () => void) {
  const stopWaiting = onAppState((state) => {
    if (state !== 'active') return;
    stopWaiting();
    show();
  });
}
