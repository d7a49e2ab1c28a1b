import { useState } from 'react';
import { Keyboard } from 'react-native';
import { AdditionalInformationModal } from '@/components/modals/additional_information_modal/additional_information_modal';
import type { TextKey } from '@/translations';
import { labelOf } from '../pick_lists/label_of';
import { Dropdown } from './dropdown';
import { useArrow } from './use_arrow';

type Props<Value extends string> = {
  label: TextKey;
  items: readonly { value: Value; label: string }[];
  chosen: string;
  onChoose: (value: Value) => void;
  /** Called instead of the picker, which would show nothing. */
  onEmpty?: () => void;
};

/** A dropdown over a list that is too long for the chooser. */
export function PickerDropdown<Value extends string>({
  label,
  items,
  chosen,
  onChoose,
  onEmpty,
}: Props<Value>) {
  const { rotation, turn } = useArrow();
  const [isOpen, setIsOpen] = useState(false);
  const open = (wanted: boolean) => {
    setIsOpen(wanted);
    turn(wanted);
  };
  const press = () => {
    Keyboard.dismiss();
    if (items.length) open(true);
    else onEmpty?.();
  };
  const choose = (picked?: string | number) => {
    open(false);
    const item = items.find(({ value }) => value === picked);
    if (item) onChoose(item.value);
  };
  return (
    <>
      <Dropdown label={label} value={labelOf(items, chosen)} rotation={rotation} onPress={press} />
      <AdditionalInformationModal
        isVisible={isOpen}
        hide={() => open(false)}
        pickerData={items}
        confirm={choose}
        name={label}
      />
    </>
  );
}
