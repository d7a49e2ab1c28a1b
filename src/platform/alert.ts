import { Alert } from 'react-native';
import { getAppState, onAppState } from './app_state';
import { platformOS } from './os';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

/**
 * Shows the system's alert, which stays open until the user presses a button. If `buttons` is missing, the alert has an
 * "OK" button.
 */
export const alert = (title: string, message?: string, buttons?: AlertButton[]): void =>
  platformOS.isAndroid ? alertOnAndroid(title, message, buttons) : Alert.alert(title, message, buttons);

/** Functions that restore alerts which were replaced by a later alert. The most recently replaced alert is last. */
const replacedDialogs: (() => void)[] = [];

/**
 * Shows an alert on Android. Android shows only one alert at a time, so an alert that was replaced by a later one
 * appears again when the later one closes. Android shows no alerts while the app is in the background, so they wait
 * until the app returns to the foreground.
 */
function alertOnAndroid(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]) {
  const answers = buttons.map((button) => ({
    ...button,
    onPress() {
      // Shows the previous alert again, which Android closed when this alert opened. This must happen before `onPress`
      // is called, because `onPress` can open a further alert, which must be on top.
      replacedDialogs.pop()?.();
      button.onPress?.();
    },
  }));
  const show = () => {
    if (getAppState() === 'active') {
      Alert.alert(title, message, answers, { onDismiss: () => replacedDialogs.push(show) });
      return;
    }
    const stopWaiting = onAppState((state) => {
      if (state !== 'active') return;
      stopWaiting();
      show();
    });
  };
  show();
}
