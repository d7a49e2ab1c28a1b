import { BackHandler } from 'react-native';

/**
 * Calls the listener when the user presses Android's back button. The most recently added listener is called first. If
 * it returns true, no other listener is called. Returns a function that removes the listener.
 */
export function onBackButton(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
