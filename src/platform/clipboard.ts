import { getStringAsync, setStringAsync } from 'expo-clipboard';
import { quietly } from './quietly';

/** Empty when there is no text, or when a browser keeps it from the page. */
export const readClipboard = (): Promise<string> => quietly(async () => (await getStringAsync()) || '', '');

export async function writeClipboard(text: string): Promise<void> {
  await setStringAsync(text);
}
