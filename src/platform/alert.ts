import { Alert } from 'react-native';
import { getAppState, onAppState } from './app_state';
import { platformOS } from './os';
import { DOUBLE_TAP_MS, touchGuard } from './touch_guard';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

/**
 * Shows the system's alert, which stays open until the user presses a button. If `buttons` is missing, the alert has an
 * "OK" button.
 */
export function alert(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]): void {
  const answers = buttons.map((button) => ({
    ...button,
    onPress() {
      if (touchGuard.handleDialogPress()) show();
      else button.onPress?.();
    },
  }));
  const show = () =>
    platformOS.isAndroid ? alertOnAndroid(title, message, answers) : Alert.alert(title, message, answers);
  touchGuard.protectNewContent();
  show();
}

/** Functions that restore alerts which were replaced by a later alert. The most recently replaced alert is last. */
const replacedDialogs: (() => void)[] = [];

/**
 * Shows an alert on Android, which can show only one at a time and none in the background. Alerts that were replaced or
 * had to wait appear as soon as possible.
 */
function alertOnAndroid(title: string, message: string | undefined, buttons: AlertButton[]) {
  let restoredAt = 0;
  const answers = buttons.map((button) => ({
    ...button,
    onPress() {
      // The second tap of a double tap on the later alert hits this one, which the user hasn't read yet.
      if (Date.now() - restoredAt < DOUBLE_TAP_MS) return restore();
      // Android closed the previous alert when this one opened, so show the previous alert again. Do this before
      // calling `onPress`, which may open another alert that must be on top.
      replacedDialogs.pop()?.();
      button.onPress?.();
    },
  }));
  const show = () => {
    if (getAppState() === 'active') {
      Alert.alert(title, message, answers, { onDismiss: () => replacedDialogs.push(restore) });
      return;
    }
    const stopWaiting = onAppState((state) => {
      if (state !== 'active') return;
      stopWaiting();
      show();
    });
  };
  const restore = () => {
    restoredAt = Date.now();
    show();
  };
  show();
}
