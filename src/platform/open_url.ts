import { Linking } from 'react-native';
import { quietly } from './quietly';

/** Opens a URL outside this app, such as a website in the phone's browser. Ignores errors. */
export async function openUrl(url: string): Promise<void> {
  await quietly(() => Linking.openURL(url), undefined);
}
