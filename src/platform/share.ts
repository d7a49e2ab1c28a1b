import { Share } from 'react-native';

/** Opens the phone's share sheet. Resolves when it has closed, whatever was chosen; rejects when it cannot open. */
export async function share(content: { title: string; message: string }): Promise<void> {
  await Share.share(content, { dialogTitle: content.title });
}
