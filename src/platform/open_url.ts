import { Linking } from 'react-native';
import { quietly } from './quietly';

/** Opens a URL in the app that the system has assigned to it. */
export async function openUrl(url: string): Promise<void> {
  await quietly(() => Linking.openURL(url), undefined);
}
