/*
 * Checks that saving again after an unclear failure doesn't leave two contacts. The hook runs
 * inside a small component, and the test calls its functions directly. The fake exchange is told
 * how to fail, then restored before the second attempt.
 */
import { act, waitFor } from '@testing-library/react-native';
import { fetchTrustedContacts } from '@/services/trusted_contacts';
import { openScreen } from '../../../../test/open_screen';
import { useTrustedContactForm } from './use_trusted_contact_form';

const app = openScreen({ as: 'olivia' });

const ANN = {
  firstName: 'Ann',
  lastName: 'Li',
  email: 'ann@example.com',
  phoneNumber: '416 555 0134',
  relationship: 'FRIEND',
  address: {
    country: 'Canada',
    countryCode: 'CA',
    province: 'ON',
    city: 'Toronto',
    postalCode: 'M5V 3L9',
    street: 'Bremner Blvd',
    building: '290',
  },
} as const;

/**
 * Assigned again on each render. The test has to read `form` anew after each `act`, because an
 * older `save` would still hold the older values.
 */
let form: ReturnType<typeof useTrustedContactForm>;
function Form() {
  form = useTrustedContactForm();
  return null;
}

test('updates a trusted contact instead of creating a second one if the response to its creation was lost', async () => {
  app.show(<Form />);
  act(() => form.change(ANN));

  app.exchange.control.garble('createUserTrustedContact');
  // With the list unavailable as well, the first attempt can't find out whether the contact was
  // created. It has to end in an alert and stay on the form.
  app.exchange.control.refuse('getUserTrustedContacts');
  await act(() => form.save());
  await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(1));
  expect(app.navigation.goBack).not.toHaveBeenCalled();
  app.exchange.control.restore();
  act(() => form.change({ phoneNumber: '416 555 0199' }));
  await act(() => form.save());
  expect(app.navigation.goBack).toHaveBeenCalledTimes(1);
  // The array has one element, so a second contact would fail the test, as would the old phone
  // number.
  expect(await fetchTrustedContacts()).toMatchObject([{ firstName: 'Ann', phoneNumber: '416 555 0199' }]);
});
