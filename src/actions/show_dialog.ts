import { alert } from '@/platform/alert';
import { i18n, type TextKey } from '@/translations';

/** Shows a dialog with an OK button. Resolves when the user presses it. */
export const showDialog = (title: TextKey, message: TextKey) =>
  new Promise<void>((done) => {
    alert(i18n.t(title), i18n.t(message), [{ text: i18n.t('common:ok'), onPress: done }]);
  });
