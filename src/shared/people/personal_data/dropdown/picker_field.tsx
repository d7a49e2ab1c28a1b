import type { StyleProp, TextStyle } from 'react-native';
import { ToggleableAdditionalInformationModal } from '@/components/modals/toggleable_additional_information_modal';
import { type PickerFieldProps, usePicker } from './use_picker';

type Props<Value extends string> = PickerFieldProps<Value> & {
  /** True for dark backgrounds. The text is then light. */
  isOnDark?: boolean;
  style?: StyleProp<TextStyle>;
};

/** Field that looks like a text field and opens a picker. */
export function PickerField<Value extends string>({ isOnDark, style, ...field }: Props<Value>) {
  const { label, value, chosen, items } = field;
  const picker = usePicker(field);
  return (
    <ToggleableAdditionalInformationModal
      isIconVisible
      visible={picker.isOpen}
      setVisible={picker.setOpen}
      label={label}
      value={value}
      chosen={chosen}
      setValue={picker.choose}
      pickerData={items}
      isOnDark={isOnDark}
      style={style}
    />
  );
}
