import type { RefObject } from 'react';
import type { TextInput } from 'react-native';
import { alert } from '@/platform/alert';
import { getClipboardText } from '@/platform/clipboard';
import { i18n } from '@/translations';
import { BaseButton } from '../buttons/base_button';
import { CODE_LENGTH, parseCode } from './code_field';

type Props = { field: RefObject<TextInput | null>; onPaste: (code: string) => void };

/**
 * Pastes a confirmation code from the clipboard. If the clipboard contains none, shows a message and then focuses the
 * field, so that the user can type the code.
 */
export function PasteButton({ field, onPaste }: Props) {
  const paste = async () => {
    const code = parseCode(await getClipboardText());
    if (code?.length === CODE_LENGTH) return onPaste(code);
    const type = () => field.current?.focus();
    alert('', i18n.t('common:nothing_to_paste'), [{ text: i18n.t('common:ok'), onPress: type }]);
  };
  return <BaseButton gradient text="common:paste_from_clipboard" onPress={paste} />;
}
