/*
 * Checks which value Confirm returns when the user opens the sheet and leaves the picker alone.
 * Each case gives the items, the current choice and the expected value.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { AdditionalInformationModal } from './additional_information_modal';
import type { PickerItem } from './picker/picker_items';

const ON = { label: 'Ontario', value: 'ON' };
const AB = { label: 'Alberta', value: 'AB' };
const QC = { label: 'Québec', value: 'QC' };

// Sorted by label, the three provinces are Alberta, Ontario, Québec. "AB" therefore shows that
// sorting took place, since "ON" comes first in the data.
test.each<[string, PickerItem[], PickerItem | undefined, unknown]>([
  ['the first item by label if the field is empty', [ON, QC, AB], undefined, 'AB'],
  [
    'the first item by label if the stored value is "UNKNOWN"',
    [ON, QC, AB],
    { label: 'Unknown', value: 'UNKNOWN' },
    'AB',
  ],
  ['the current value of the field', [ON, QC, AB], QC, 'QC'],
  [
    'the current value of the field even if the list lacks it',
    [ON, AB],
    { label: 'New York', value: 'NY' },
    'NY',
  ],
  ['nothing if the list is empty', [], undefined, undefined],
])('confirming without touching the picker returns %s', (_, pickerData, chosen, confirmed) => {
  const confirm = jest.fn();
  // A copy made before rendering, because sorting `pickerData` in place would change the array
  // that the last assertion compares.
  const original = [...pickerData];
  render(
    <AdditionalInformationModal
      isVisible
      hide={jest.fn()}
      pickerData={pickerData}
      chosen={chosen}
      confirm={confirm}
    />,
  );
  fireEvent.press(screen.getByText('Confirm'));
  expect(confirm.mock.calls).toEqual([[confirmed]]);
  expect(pickerData).toEqual(original);
});
