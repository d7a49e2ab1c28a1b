import { useState } from 'react';
import { Keyboard } from 'react-native';
import type { TextKey } from '@/translations';

export type PickerFieldProps<Value extends string> = {
  label: TextKey;
  /** The text of the present choice. */
  value: string;
  /** Its code, unless the text is that. */
  chosen?: string;
  items: readonly { value: Value; label: string }[];
  /** Called only for another choice than the present one. */
  onChoose: (value: Value) => void;
  /** Called instead of a picker that would show nothing. */
  onEmpty?: () => void;
};

/** The picker of a field: whether it is open, and what comes of a choice. */
export function usePicker<Value extends string>({
  value,
  chosen = value,
  items,
  onChoose,
  onEmpty,
}: PickerFieldProps<Value>) {
  const [isOpen, setIsOpen] = useState(false);
  return {
    isOpen,
    setOpen(isWanted: boolean) {
      if (isWanted) Keyboard.dismiss();
      if (isWanted && !items.length) onEmpty?.();
      else setIsOpen(isWanted);
    },
    choose(picked?: string | number) {
      const item = items.find((one) => one.value === picked);
      if (item && item.value !== chosen) onChoose(item.value);
    },
  };
}
