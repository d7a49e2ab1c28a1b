/*
 * Deletes a contact through the screen's own controls while the API reports a failure for a
 * deletion that was in fact carried out. The steps depend on their order: the contact has to exist
 * before the screen is shown, and the mock has to be in place before the deletion is confirmed.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { TrustedContactRequest } from '@/api/records/trusted_contacts';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { TrustedScreen } from './trusted_screen';

const app = openScreen({ as: 'olivia' });

const ANN = { firstName: 'Ann', lastName: 'Li', relationship: 'FRIEND' } as TrustedContactRequest;

test('removes a deleted trusted contact from the list even if the response to the deletion is lost', async () => {
  const { trustedContactsApi } = RestApiService;
  await trustedContactsApi.createUserTrustedContact(ANN);
  const remove = trustedContactsApi.deleteUserTrustedContact.bind(trustedContactsApi);
  // Replaces one call only. Later calls reach the real method again.
  jest.spyOn(trustedContactsApi, 'deleteUserTrustedContact').mockImplementationOnce(async (id) => {
    await remove(id);
    throw new Error('The response was lost');
  });

  app.show(<TrustedScreen />);
  fireEvent.press(await screen.findByText('Ann Li'));
  // Called from the store instead of a pressed button, so `act` is needed for React to apply the
  // state change before the next line looks for the confirmation.
  act(() => appStore.utilsStore.chooserData?.data.at(-1)?.onPress?.());
  fireEvent.press(screen.getByText('Yes, delete'));
  await waitFor(() => expect(screen.queryByText('Ann Li')).not.toBeOnTheScreen());
  expect(app.alert).not.toHaveBeenCalled();
});
