import { Alert } from 'react-native';
import { getAppState, onAppState } from './app_state';
import { platformOS } from './os';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

/** The phone's own dialog. Without buttons it has one, "OK". It stays until it is answered. */
export const alert = (title: string, message?: string, buttons?: AlertButton[]): void =>
  platformOS.isAndroid ? alertOnAndroid(title, message, buttons) : Alert.alert(title, message, buttons);

/** Those that another dialog has taken the place of, the latest last. */
const replaced: (() => void)[] = [];

/** Android has one dialog at a time, and none for an app that isn't in front: the others would never be answered. */
function alertOnAndroid(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]) {
  const answers = buttons.map((button) => ({
    ...button,
    onPress() {
      replaced.pop()?.(); // first, so that what the answer opens lies over it
      button.onPress?.();
    },
  }));
  const show = () => {
    if (getAppState() === 'active') {
      Alert.alert(title, message, answers, { onDismiss: () => replaced.push(show) });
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
