import { useState } from 'react';
import { Keyboard } from 'react-native';
import { ToggleableAdditionalInformationModal } from '@/components/modals/toggleable_additional_information_modal/toggleable_additional_information_modal';
import type { TextKey } from '@/translations';

type Props<Value extends string> = {
  label: TextKey;
  /** The text that the field shows. */
  value: string;
  items: readonly { value: Value; label: string }[];
  onChoose: (value: Value) => void;
  /** Called instead of a picker that would show nothing. */
  onEmpty?: () => void;
};

/** A field whose value is picked from a list. */
export function PickerField<Value extends string>({ label, value, items, onChoose, onEmpty }: Props<Value>) {
  const [isOpen, setIsOpen] = useState(false);
  const open = (wanted: boolean) => {
    if (wanted) Keyboard.dismiss();
    if (wanted && !items.length) onEmpty?.();
    else setIsOpen(wanted);
  };
  const choose = (picked: string) => {
    const item = items.find((one) => one.value === picked);
    if (item) onChoose(item.value);
  };
  return (
    <ToggleableAdditionalInformationModal
      isIconVisible
      visible={isOpen}
      setVisible={open}
      label={label}
      value={value}
      setValue={choose}
      pickerData={items}
    />
  );
}
