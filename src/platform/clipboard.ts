import { getStringAsync, hasStringAsync, setStringAsync } from 'expo-clipboard';
import { quietly } from './quietly';

/** Whether it holds a text. To look at the text is another matter: an iPhone asks the person first. */
export const hasClipboardText = (): Promise<boolean> => quietly(hasStringAsync, false);

/** Empty when there is no text, or when the person or their browser keeps it from the app. */
export const readClipboard = (): Promise<string> => quietly(async () => (await getStringAsync()) || '', '');

export async function writeClipboard(text: string): Promise<void> {
  await setStringAsync(text);
}
