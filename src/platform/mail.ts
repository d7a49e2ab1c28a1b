/*
 * Opens the phone's email app, either with a new message or at the inbox. Errors are swallowed, so
 * both functions resolve even if nothing opens.
 */
import { startActivityAsync } from 'expo-intent-launcher';
import { composeAsync, isAvailableAsync } from 'expo-mail-composer';
import { openUrl } from './open_url';
import { platformOS } from './os';
import { quietly } from './quietly';

export async function composeMail(recipient: string): Promise<void> {
  // If the check itself fails, it counts as "not available", and the `mailto:` link is used.
  if (await quietly(isAvailableAsync, false)) {
    await quietly(() => composeAsync({ recipients: [recipient] }), undefined);
  } else {
    await openUrl(`mailto:${recipient}`);
  }
}

/** Opens the inbox of the phone's email app. */
export async function openInbox(): Promise<void> {
  if (platformOS.isIOS) return openUrl('message://');
  const category = 'android.intent.category.APP_EMAIL';
  await quietly(() => startActivityAsync('android.intent.action.MAIN', { category }), undefined);
}
