import { Share } from 'react-native';

/**
 * Opens the phone's share sheet. Resolves when the user has shared the text or closed the sheet, and rejects if the
 * sheet can't open.
 */
export async function share(content: { title: string; message: string }): Promise<void> {
  await Share.share(content, { dialogTitle: content.title });
}
