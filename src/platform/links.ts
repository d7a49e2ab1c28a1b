import { Linking } from 'react-native';

/** The link that opened the app, if one did. */
export const getInitialLink = (): Promise<string | null> => Linking.getInitialURL();

/** Reports links that reach the running app. Returns its release. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
