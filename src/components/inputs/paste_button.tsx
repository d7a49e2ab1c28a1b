import { readClipboard } from '@/platform/clipboard';
import { BaseButton } from '../buttons/base_button';
import { readCode } from './code_field';

/** Gives the code that the clipboard holds. */
export function PasteButton({ onPaste }: { onPaste: (code: string) => void }) {
  const paste = async () => {
    const code = readCode(await readClipboard());
    if (code !== undefined) onPaste(code);
  };
  return <BaseButton gradient text="common:paste_from_clipboard" onPress={paste} />;
}
