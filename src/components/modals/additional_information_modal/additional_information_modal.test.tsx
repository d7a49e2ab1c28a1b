import { fireEvent, render, screen } from '@testing-library/react-native';
import { AdditionalInformationModal } from './additional_information_modal';
import type { PickerItem } from './picker_items';

const ON = { label: 'Ontario', value: 'ON' };
const AB = { label: 'Alberta', value: 'AB' };
const QC = { label: 'Québec', value: 'QC' };

test('confirms the choice, and the first by label when the list has none', () => {
  const confirm = jest.fn();
  const show = (pickerData: PickerItem[]) => (
    <AdditionalInformationModal isVisible hide={jest.fn()} pickerData={pickerData} confirm={confirm} />
  );
  const press = () => {
    fireEvent.press(screen.getByText('Confirm'));
    return confirm.mock.lastCall;
  };
  const shared = [ON, QC, AB];

  render(show(shared));
  expect(press()).toEqual(['AB']);
  expect(shared).toEqual([ON, QC, AB]);
  fireEvent(screen.UNSAFE_getByProps({ selectedValue: 'AB' }), 'valueChange', 'QC', 2);
  expect(press()).toEqual(['QC']);
  screen.rerender(show([ON]));
  expect(press()).toEqual(['ON']);
  screen.rerender(show([]));
  expect(press()).toEqual([undefined]);
});
