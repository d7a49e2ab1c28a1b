/*
 * Runs `authorizeWithdrawal` against the app's real store and a simulated exchange, with only the
 * phone's own confirmation mocked. The tests cover the confirmation, the check of the address,
 * unusable responses and signing out midway. Each looks at the returned boolean and at the alerts,
 * since some refusals must be explained and others must stay silent.
 */
import { waitFor } from '@testing-library/react-native';
import { authenticateAsync } from 'expo-local-authentication';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { authorizeWithdrawal } from './authorize_withdrawal';

jest.mock('expo-local-authentication', () => ({ AuthenticationType: {}, authenticateAsync: jest.fn() }));

const app = openScreen({ as: 'noah' });

/**
 * The two failures differ only in `error`: a cancellation is the user's own choice and gets no
 * message, while a failed recognition does.
 */
const owner = { success: true };
const notRecognised = { success: false, error: 'authentication_failed' };
const cancelled = { success: false, error: 'user_cancel' };

/**
 * Stands for the row that is allowed. An empty list is different: the withdrawal is stopped, but
 * without a message.
 */
const SENT = undefined;

test.each<[string, object, string, string[] | undefined]>([
  ["allows a withdrawal that the phone's owner confirms", owner, '0xab', SENT],
  [
    "stops a withdrawal without a message if the phone's owner cancels the confirmation",
    cancelled,
    '0xab',
    [],
  ],
  [
    "stops a withdrawal and shows the reason if the phone doesn't recognise its owner",
    notRecognised,
    '0xab',
    ['We could not confirm that it’s you, so nothing was sent. Please try again.'],
  ],
  [
    'stops a withdrawal to a blocked address and shows the reason',
    owner,
    '0xdead',
    ['Withdrawals to this address are not permitted.'],
  ],
  ["stops a withdrawal and shows the reason if the address can't be checked", owner, '0xab', ['Refused']],
])('%s', async (_, answer, address, messages) => {
  jest.mocked(authenticateAsync).mockResolvedValue(answer as never);
  // The text "Refused" doubles as a switch that makes the exchange reject the check of the
  // address.
  if (messages?.[0] === 'Refused') app.exchange.control.refuse('publicCheckIfCryptoAddressBlocked');
  expect(await authorizeWithdrawal(appStore, 'ETH', address)).toBe(messages === SENT);
  expect(authenticateAsync).toHaveBeenCalledWith(
    expect.objectContaining({ promptMessage: 'For sending ETH' }),
  );
  expect(app.getAlerts()).toEqual(messages ?? []);
  expect(appStore.utilsStore.isLoaderVisible).toBe(false);
});

// Only a proper answer may let a withdrawal through. The string "false" is truthy and isn't the
// boolean, so it must stop the withdrawal like an absent field does.
test.each([undefined, {}, { blocked: 'false' }])(
  "stops a withdrawal if the response doesn't say whether the address is blocked: %j",
  async (data) => {
    jest.mocked(authenticateAsync).mockResolvedValue(owner as never);
    const check = jest.spyOn(RestApiService.publicApi, 'publicCheckIfCryptoAddressBlocked');
    // `undefined` makes the whole response undefined, while `{}` gives a response whose data lacks
    // the field. The replacement lasts for one call.
    check.mockResolvedValueOnce(data && ({ data } as never));
    expect(await authorizeWithdrawal(appStore, 'ETH', '0xab')).toBe(false);
    expect(app.alert).toHaveBeenCalledWith('', 'Unexpected error', expect.anything());
  },
);

test.each(['0xab', '0xdead'])(
  'stops a withdrawal without a message if the user signs out during the check of the address %s',
  async (address) => {
    // The row before may have left the user signed out.
    if (!appStore.authStore.isAuthorized) await app.signIn('noah');
    jest.mocked(authenticateAsync).mockResolvedValue(owner as never);
    app.exchange.control.delay('publicCheckIfCryptoAddressBlocked', 100);
    const isAllowed = authorizeWithdrawal(appStore, 'ETH', address);
    // The visible loader shows that the authorization is under way, and the delay of 100 ms leaves
    // time to sign out before the answer arrives.
    await waitFor(() => expect(appStore.utilsStore.isLoaderVisible).toBe(true));
    app.signOut();
    expect(await isAllowed).toBe(false);
    // This holds for the blocked address 0xdead too: its message must not appear once the user has
    // left.
    expect(app.alert).not.toHaveBeenCalled();
  },
);
