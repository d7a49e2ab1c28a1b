import { Linking } from 'react-native';

/** Returns the link that started the app, or null if the user started the app without a link. */
export const getInitialLink = (): Promise<string | null> => Linking.getInitialURL();

/**
 * Calls the listener for each link that the user opens while the app is already running. Returns a function that
 * removes the listener.
 */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
