/*
 * Runs a deletion that succeeds on the server but fails for the app, then expects the contact to
 * disappear without an alert.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { TrustedContactRequest } from '@/api/records/trusted_contacts';
import { openScreen } from '../../../../test/open_screen';

/**
 * The API and the store are taken from `app`, like the screen itself, so that the test and the
 * screen work on the same instances.
 */
const app = openScreen(() => import('./trusted_contact'), { as: 'olivia' });

const ANN = { firstName: 'Ann', lastName: 'Li', relationship: 'FRIEND' } as TrustedContactRequest;

test('a contact whose deletion got no answer is looked for, and goes', async () => {
  const { trustedContactsApi } = app.RestApiService;
  await trustedContactsApi.createUserTrustedContact(ANN);
  // Taken before `spyOn` replaces the method, so that the mock can still carry out the real
  // deletion.
  const remove = trustedContactsApi.deleteUserTrustedContact.bind(trustedContactsApi);
  jest.spyOn(trustedContactsApi, 'deleteUserTrustedContact').mockImplementationOnce(async (id) => {
    await remove(id);
    throw new Error('The answer got lost');
  });

  app.show(<app.TrustedContact />);
  fireEvent.press(await screen.findByText('Ann Li'));
  // Runs the last action of the chooser directly from the store. Deletion has to stay last in that
  // list.
  act(() => app.appStore.utilsStore.chooserData?.data.at(-1)?.onPress?.());
  fireEvent.press(screen.getByText('Yes, delete'));
  await waitFor(() => expect(screen.queryByText('Ann Li')).not.toBeOnTheScreen());
  expect(app.alert).not.toHaveBeenCalled();
});
