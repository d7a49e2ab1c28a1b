import { Alert } from 'react-native';
import { getAppState, onAppState } from './app_state';
import { platformOS } from './os';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

/** Shows the system's alert, which stays open until a button is pressed. The default button is "OK". */
export const alert = (title: string, message?: string, buttons?: AlertButton[]): void =>
  platformOS.isAndroid ? alertOnAndroid(title, message, buttons) : Alert.alert(title, message, buttons);

/** Functions that show the replaced alerts again, the latest last. */
const replacedDialogs: (() => void)[] = [];

/**
 * Shows an alert on Android, which has only one at a time and none while the app is in the background. Replaced alerts
 * are shown again later, and those from the background wait until the app returns.
 */
function alertOnAndroid(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]) {
  const answers = buttons.map((button) => ({
    ...button,
    onPress() {
      replacedDialogs.pop()?.(); // Show the replaced alert first, so that an alert opened by `onPress` appears above it.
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
