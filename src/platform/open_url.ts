import { Linking } from 'react-native';
import { quietly } from './quietly';

/** Hands an address to the app that the phone has for it. */
export async function openUrl(url: string): Promise<void> {
  await quietly(() => Linking.openURL(url), undefined);
}
