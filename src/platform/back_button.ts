import { BackHandler } from 'react-native';

/** Android's back button: the latest listener is asked first; true uses the press up. Returns its release. */
export function onBackButton(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
