/*
 * Renders the sheet, presses Confirm at once and compares the value handed over with the expected
 * one. The cases cover a missing, an unknown, a listed and an unlisted choice, and an empty list.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { PickerItem } from '../picker/picker_items';
import { AdditionalInformationModal } from './additional_information_modal';

const ON = { label: 'Ontario', value: 'ON' };
const AB = { label: 'Alberta', value: 'AB' };
const QC = { label: 'Québec', value: 'QC' };

test.each<[string, PickerItem[], PickerItem | undefined, unknown]>([
  ['the first by label where there is no answer', [ON, QC, AB], undefined, 'AB'],
  ['the same where a record says so', [ON, QC, AB], { label: 'Unknown', value: 'UNKNOWN' }, 'AB'],
  ['the present choice', [ON, QC, AB], QC, 'QC'],
  ['also one that the list lacks', [ON, AB], { label: 'New York', value: 'NY' }, 'NY'],
  ['nothing from an empty list', [], undefined, undefined],
])('a wheel that nobody turns confirms %s', (_, pickerData, chosen, confirmed) => {
  const confirm = jest.fn();
  // Keeps the caller's order for the last check, which fails if the component sorts the array it
  // was given.
  const given = [...pickerData];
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
  // Demands exactly one call with one argument, so for the empty list `confirm` must still be
  // called, with undefined.
  expect(confirm.mock.calls).toEqual([[confirmed]]);
  expect(pickerData).toEqual(given);
});
