import { useState } from 'react';
import { Keyboard } from 'react-native';
import type { TextKey } from '@/translations';

export type PickerFieldProps<Value extends string> = {
  label: TextKey;
  /** Text of the selected value. */
  value: string;
  /** Code of the selected value. Default: the text in `value`. */
  chosen?: string;
  items: readonly { value: Value; label: string }[];
  /** Called only if the user chooses a value that differs from the selected one. */
  onChoose: (value: Value) => void;
  /** Called instead of opening the picker if there are no values to choose from. */
  onEmpty?: () => void;
};

/** Stores whether the picker of a field is open, and reports the value that the user chooses. */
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
