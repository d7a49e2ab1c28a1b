/*
 * Saves the same edit twice through the hook, first with a request that never arrives and then
 * with an unusable answer. `Form` renders nothing and only hands the hook's result to the test
 * through `form`.
 */
import { act, waitFor } from '@testing-library/react-native';
import type { CryptoAddress } from '@/api/records/address_book';
import { fetchAddressBook } from '@/services/address_book';
import { openScreen } from '../../../../test/open_screen';
import { createFormFor } from './contact_form';
import { AddContactStep, useSaveContact } from './use_save_contact';

const app = openScreen({ as: 'ruby' });

let form: ReturnType<typeof useSaveContact>;

function Form({ contact }: { contact: CryptoAddress }) {
  form = useSaveContact(contact, () => undefined);
  return null;
}

test('finds out after a lost response whether a contact was saved with its new picture', async () => {
  const contact = (await fetchAddressBook()).find(({ name }) => name === 'Étienne') as CryptoAddress;
  app.show(<Form contact={contact} />);
  const picture = { uri: 'file:new.png', base64: 'data:image/png;base64,iVBORw0KGgo=' };
  // Reads `form` at each call, so the second attempt uses the hook's latest render.
  const save = () => act(() => form.save({ ...createFormFor(contact), picture }));

  // A proxy answers with an error, and the request never reaches the back end.
  app.exchange.control.refuse('cryptoAddressesUpdate', 'Bad gateway', { status: 502 });
  await save();
  expect(form.step).toBe(AddContactStep.EnteringInfo);
  await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(1));

  // Only the answer is spoilt this time, so the hook must recognise the new picture in the stored
  // contact to reach `Success`.
  app.exchange.control.garble('cryptoAddressesUpdate');
  await save();
  expect(form.step).toBe(AddContactStep.Success);
});
