import { readClipboard } from '@/platform/clipboard';
import { BaseButton } from '../buttons/base_button';

export const PasteButton = ({ onPaste }: { onPaste: (text: string) => void }) => (
  <BaseButton gradient text="common:paste_from_clipboard" onPress={() => readClipboard().then(onPaste)} />
);
