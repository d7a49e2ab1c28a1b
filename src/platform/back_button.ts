import { BackHandler } from 'react-native';

/**
 * Listens to Android's back button. The latest listener is called first, and returning true stops the event. Returns a
 * function that removes the listener.
 */
export function onBackButton(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
