import { useState } from 'react';
import { Keyboard } from 'react-native';
import type { TextKey } from '@/translations';

export type PickerFieldProps<Value extends string> = {
  label: TextKey;
  /** Text of the selected value. */
  value: string;
  /** Code of the selected value. Defaults to `value`. */
  chosen?: string;
  items: readonly { value: Value; label: string }[];
  /** Called only if the user chooses a different value. */
  onChoose: (value: Value) => void;
  /** Called instead of opening an empty picker. */
  onEmpty?: () => void;
};

/** Keeps whether a field's picker is open, and reports the chosen value. */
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
