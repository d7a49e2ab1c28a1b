import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import type { PolicyType } from '@/api/enums/user';
import type { UserProfile } from '@/api/records/user';
import { Page } from '@/platform/page';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { PolicyDisclaimer } from './policy_disclaimer';

const app = openScreen({ as: 'liam' });
const action = jest.fn();

const pending = () => appStore.userStore.userData?.unacknowledgedPolicies;

function open(unacknowledgedPolicies: PolicyType[], policies = unacknowledgedPolicies) {
  const { userStore } = appStore;
  userStore.setUserData({ ...(userStore.userData as UserProfile), unacknowledgedPolicies });
  app.show(<PolicyDisclaimer />, { policies, action });
}

const scrollView = () => screen.UNSAFE_getByType(ScrollView);

/** Simulates a policy text of the given height in a scroll view that is 500 points high. */
async function layOut(height: number) {
  const page = await waitFor(() => screen.UNSAFE_getByType(Page));
  fireEvent(scrollView(), 'layout', { nativeEvent: { layout: { height: 500 } } });
  act(() => page.props.onHeight(height));
}
const button = () => screen.queryByRole('button', { name: /continue/i });
const press = () => fireEvent.press(button() as never);

test("shows the next policy only after the back end has saved the user's consent to the current one", async () => {
  open(['RISK_DISCLOSURE', 'COOKIES_CONSENT', 'API_POLICY'], ['COOKIES_CONSENT', 'RISK_DISCLOSURE']);
  screen.getByText('DISCLAIMER 1 OF 2');
  // The button for accepting a policy appears only after the user has scrolled to the policy's end.
  await layOut(1200);
  expect(button()).toBeNull();
  const scroll = (y: number) => fireEvent.scroll(scrollView(), { nativeEvent: { contentOffset: { y } } });
  scroll(690);
  expect(button()).toBeNull();
  scroll(700);

  app.exchange.control.refuse('acknowledgePolicies');
  press();
  await waitFor(() => expect(app.alert.mock.calls).toEqual([['', 'Refused', expect.anything()]]));
  screen.getByText('DISCLAIMER 1 OF 2');

  app.exchange.control.restore();
  press();
  await screen.findByText('DISCLAIMER 2 OF 2');
  expect(button()).toBeNull();
  await layOut(300);
  press();
  await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
  // The accepted policies must disappear from the stored user record at once. Otherwise, the banner on the markets
  // screen would ask for them again.
  expect(pending()).toEqual(['API_POLICY']);
  // After the user has accepted the last policy, the app reloads the list of pending policies from the back end.
  await waitFor(() => expect(pending()).toEqual(['WITHDRAWAL_CRYPTO_RISK_DISCLOSURE']));
});

test('continues with a withdrawal only after the back end has saved that the user accepts the risk', async () => {
  open(['PRIVACY_POLICY', 'WITHDRAWAL_CRYPTO_RISK_DISCLOSURE'], ['WITHDRAWAL_CRYPTO_RISK_DISCLOSURE']);
  await layOut(300);
  await press();
  const [[name, { action: agree }]] = app.navigation.navigate.mock.calls;
  expect(name).toBe('AgreeWithdrawal');

  app.exchange.control.refuse('acknowledgePolicies');
  expect(await act(() => agree())).toBe(false);
  await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(1));
  expect(pending()).toHaveLength(2);
  expect(action).not.toHaveBeenCalled();

  app.exchange.control.restore();
  expect(await act(() => agree())).toBe(true);
  expect(pending()).toEqual(['PRIVACY_POLICY']);
  expect(action).toHaveBeenCalledTimes(1);
});

test('leaves the page without an error if the user cancels while a policy is loading', async () => {
  app.exchange.control.silence('getPolicy');
  open(['COOKIES_CONSENT']);
  await waitFor(() => expect(appStore.utilsStore.isLoaderVisible).toBe(true));
  await act(async () => appStore.utilsStore.cancelLoaders());
  expect(app.navigation.goBack).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(/can’t be reached/)).toBeNull();
});

test('skips the policies page if the user has already accepted all policies', () => {
  open([], ['WITHDRAWAL_CRYPTO_RISK_DISCLOSURE']);
  expect(action).toHaveBeenCalledTimes(1);
});
