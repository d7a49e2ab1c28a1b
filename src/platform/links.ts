import { Linking } from 'react-native';

/** Returns the link that opened the app, or null. */
export const getInitialLink = (): Promise<string | null> => Linking.getInitialURL();

/** Calls the listener for links that arrive while the app is running. Returns a function that removes it. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
