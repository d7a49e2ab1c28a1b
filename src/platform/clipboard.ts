import { getStringAsync, hasStringAsync, setStringAsync } from 'expo-clipboard';
import { quietly } from './quietly';

/**
 * Returns true if the clipboard contains text. Unlike reading the text, this doesn't show a permission prompt on
 * iPhones.
 */
export const hasClipboardText = (): Promise<boolean> => quietly(hasStringAsync, false);

/**
 * Returns the clipboard's text. Returns an empty string if the clipboard contains none, or if the user or the browser
 * denies access.
 */
export const getClipboardText = (): Promise<string> =>
  quietly(async () => (await getStringAsync()) || '', '');

export async function writeClipboard(text: string): Promise<void> {
  await setStringAsync(text);
}
