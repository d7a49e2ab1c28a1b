/*
 * Exercises the address search hook, both alone and inside its field, with a mocked `fetch`. Text
 * searches are answered at once, but the details of a place stay pending until a test releases
 * them through `answers`. This lets the tests close the field, change the unit or tap elsewhere in
 * between. `answers` and the hook's record of the last pick are shared by all tests here.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';
import type { AddressDraft } from './address_record';
import { AddressSearch } from './address_search';
import { useAddressSearch } from './use_address_search';

/** Functions that send the pending responses with the details of a place, by place id. */
const answers: Record<string, () => void> = {};
const reply = (body: object) => ({ json: async () => ({ status: 'OK', ...body }) }) as Response;

// Requests with `input` are text searches, and the others ask for details. The same text serves as
// place id, suggestion and formatted address, so one string identifies an address throughout.
jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
  const query = new URL(String(address)).searchParams;
  const text = query.get('input');
  if (text) return reply({ predictions: [{ place_id: text, description: text }] });
  const id = query.get('place_id') ?? '';
  return new Promise((answer) => {
    answers[id] = () => answer(reply({ result: { formatted_address: id } }));
  });
});

test('uses the address that the user chose last, even if its details arrive after the search field has closed', async () => {
  const found: AddressDraft['address'][] = [];
  /** Chooses an address and closes the search field before the details of this address have loaded. */
  const pickAndLeave = async (text: string) => {
    const { result, unmount } = renderHook(() => useAddressSearch({}, ({ address }) => found.push(address)));
    act(() => result.current.type(text));
    await waitFor(() => expect(result.current.suggestions).toHaveLength(1));
    // `void` keeps the callback synchronous, so `act` doesn't wait for a promise that stays
    // pending until the test answers it.
    act(() => void result.current.pick({ id: text, text }));
    unmount();
  };
  const answer = (id: string) => act(async () => answers[id]?.());

  await pickAndLeave('1 Main St');
  await answer('1 Main St');
  expect(found).toEqual(['1 Main St']);

  // Each call renders its own hook, so neither request replaces the other within a hook. Only the
  // shared last pick tells them apart: the third address is accepted, and the second, arriving
  // later, is dropped.
  await pickAndLeave('2 Main St');
  await pickAndLeave('3 Main St');
  await answer('3 Main St');
  await answer('2 Main St');
  expect(found).toEqual(['1 Main St', '3 Main St']);
});

test.each([
  ['12', '12', ''],
  ['12', '34', '34'],
])(
  'keeps a unit number only if the user enters it after choosing an address: %s before, %s when its details arrive',
  async (before, after, expected) => {
    const setAddress = jest.fn();
    const { result, rerender } = renderHook((unit: string) => useAddressSearch({ unit }, setAddress), {
      initialProps: before,
    });
    act(() => void result.current.pick({ id: '6 Main St', text: '6 Main St' }));
    // The hook compares the unit at the time of the pick with the current one. An unchanged "12"
    // is cleared, while "34" differs from "12" and is kept.
    rerender(after);
    await act(async () => answers['6 Main St']?.());
    expect(setAddress).toHaveBeenCalledWith(
      expect.objectContaining({ address: '6 Main St', unit: expected }),
    );
  },
);

test('ignores taps on the address fields while the details of the chosen address are loading', async () => {
  const edit = jest.fn();
  render(
    <AddressSearch address={{}} setAddress={jest.fn()}>
      <Text onPress={edit}>Unit</Text>
    </AddressSearch>,
  );
  fireEvent.changeText(screen.getByLabelText('Search'), '4 Main St');
  // The suggestion appears only after the typing pause, so the test has to wait for it.
  fireEvent.press(await screen.findByRole('button', { name: '4 Main St' }));
  fireEvent.press(screen.getByText('Unit'));
  expect(edit).not.toHaveBeenCalled();
  // Once the details arrive, the hook clears the suggestions and is no longer busy, so the next
  // tap gets through.
  await act(async () => answers['4 Main St']?.());
  fireEvent.press(screen.getByText('Unit'));
  expect(edit).toHaveBeenCalledTimes(1);
});

test('does not cover the field in which the user is typing with late search results, and shows them when the user returns to the search', async () => {
  render(<AddressSearch address={{}} setAddress={jest.fn()} />);
  const search = screen.getByLabelText('Search');
  // Makes another field appear focused, so the results are postponed.
  const focusedField = jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue({} as never);
  fireEvent.changeText(search, '5 Main St');
  await waitFor(() =>
    expect(fetch).toHaveBeenLastCalledWith(expect.stringContaining('5+Main'), expect.anything()),
  );
  // Lets the remaining promise steps finish. Otherwise the next check could pass merely because
  // the results hadn't been stored yet.
  await act(async () => undefined);
  expect(screen.queryByText('5 Main St')).not.toBeOnTheScreen();
  // Focusing reveals the stored results without waiting for a new search.
  fireEvent(search, 'focus');
  screen.getByText('5 Main St');
  focusedField.mockRestore();
});
