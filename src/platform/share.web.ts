import { i18n } from '@/translations';
import { alert } from './alert';
import { writeClipboard } from './clipboard';

/**
 * Copies the text to the clipboard instead of sharing it. If the browser denies access to the clipboard, shows the
 * text, so that the user can copy it.
 */
export async function share({ title, message }: { title: string; message: string }): Promise<void> {
  const isCopied = await writeClipboard(message).then(
    () => true,
    () => false,
  );
  await new Promise<void>((resolve) => {
    const text = isCopied ? i18n.t('deposit:copied') : message;
    alert(title, text, [{ text: i18n.t('common:ok'), onPress: resolve }]);
  });
}
