/*
 * Runs the withdrawal check against a mocked biometric prompt and a test exchange, and compares
 * the result, the prompt's text and the alerts. The last column holds the expected outcome:
 * undefined means permission, an empty array a refusal without an alert, and a text a refusal with
 * that alert.
 */
import { authenticateAsync } from 'expo-local-authentication';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { mayLeave } from './may_leave';

jest.mock('expo-local-authentication', () => ({ AuthenticationType: {}, authenticateAsync: jest.fn() }));

const app = openScreen();

const owner = { success: true };
const stranger = { success: false, error: 'authentication_failed' };
const cancelled = { success: false, error: 'user_cancel' };

const SENT = undefined;

test.each<[string, object, string, string[] | undefined]>([
  ['the owner, to any address', owner, '0xab', SENT],
  ['the owner, who cancels', cancelled, '0xab', []],
  [
    'somebody else',
    stranger,
    '0xab',
    ['We could not confirm that it’s you, so nothing was sent. Please try again.'],
  ],
  ['the owner, to a barred address', owner, '0xdead', ['Withdrawals to this address are not permitted.']],
  ['the owner, when the address can’t be checked', owner, '0xab', ['Refused']],
])('%s', async (_, answer, address, words) => {
  jest.mocked(authenticateAsync).mockResolvedValue(answer as never);
  // The text 'Refused' marks the row in which the address request itself fails, so the refusal
  // must be set up before `mayLeave` runs.
  if (words?.[0] === 'Refused') app.exchange.control.refuse('publicCheckIfCryptoAddressBlocked');
  expect(await mayLeave(appStore, 'ETH', address)).toBe(words === SENT);
  expect(authenticateAsync).toHaveBeenCalledWith(
    expect.objectContaining({ promptMessage: 'For sending ETH' }),
  );
  expect(app.alert.mock.calls.map(([, text]) => text)).toEqual(words ?? []);
  // The loader must be gone after each outcome, including a failed request.
  expect(appStore.utilsStore.isLoaderVisible).toBe(false);
});
