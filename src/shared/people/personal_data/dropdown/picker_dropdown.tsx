/*
 * Ties the arrow of a dropdown to the modal that it opens. Pressing the dropdown, hiding the modal
 * and confirming a value go through `open`, so arrow and modal change together. usePicker decides
 * whether the modal opens and whether a picked value is reported.
 */
import { AdditionalInformationModal } from '@/components/modals/additional_information_modal';
import { Dropdown } from './dropdown';
import { useArrow } from './use_arrow';
import { type PickerFieldProps, usePicker } from './use_picker';

/** Dropdown that opens a picker, for long lists. */
export function PickerDropdown<Value extends string>(field: PickerFieldProps<Value>) {
  const { label, value, chosen = value, items } = field;
  const { rotation, turn } = useArrow();
  const picker = usePicker(field);
  const open = (isWanted: boolean) => {
    picker.setOpen(isWanted);
    // With an empty list, `setOpen` calls `onEmpty` and leaves the modal closed, so the arrow has
    // to stay down as well.
    turn(isWanted && items.length > 0);
  };
  return (
    <>
      <Dropdown label={label} value={value} rotation={rotation} onPress={() => open(true)} />
      <AdditionalInformationModal
        isVisible={picker.isOpen}
        hide={() => open(false)}
        pickerData={items}
        chosen={{ label: value, value: chosen }}
        confirm={(picked) => {
          open(false);
          picker.choose(picked);
        }}
        name={label}
      />
    </>
  );
}
