import { i18n } from '@/translations';
import { alert } from './alert';
import { writeClipboard } from './clipboard';

/** Copies what a phone would share. Where the browser doesn't allow that, it can be read and copied by hand. */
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
