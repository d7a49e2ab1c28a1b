import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type Exchange, startExchange } from 'local_exchange/server';
import { reaction } from 'mobx';
import { Alert, Linking } from 'react-native';
import type { AppStore } from '@/stores/app_store';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
const navigation = { replace: jest.fn(), isFocused: () => true };

let exchange: Exchange;
let app: Awaited<ReturnType<typeof loadApp>>;
let appStore: AppStore;
let signUp: jest.SpyInstance;

/** The build settings are read while the modules load, so these load once the exchange stands. */
async function loadApp() {
  return {
    ...(await import('@/stores')),
    ...(await import('@/stores/context')),
    ...(await import('@/services/rest_api_service')),
    ...(await import('@/services/web_socket_manager')),
    ...(await import('./sign_up/sign_up')),
    ...(await import('./verify_email/verify_email')),
    ...(await import('./forgot_password/forgot_password')),
    ...(await import('./two_factor_reset/reset_verification_modal')),
  };
}

beforeAll(async () => {
  exchange = await startExchange({ frozen: true });
  Object.assign(process.env, { API_URL: exchange.apiUrl, ALPHA_POINT_WS_HOST: exchange.wsHost });
  app = await loadApp();
  appStore = app.appStore;
  signUp = jest.spyOn(app.RestApiService.authApi, 'authSignUp');
  reaction(
    () => appStore.authStore.updatingCaptchaCount,
    () => appStore.authStore.setCaptcha('a person'),
  );
});
afterAll(async () => {
  app.WebSocketManager.reset();
  await exchange.stop();
});

beforeEach(() => {
  jest.clearAllMocks();
  exchange.control.restore();
});

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const typed = (label: string) => screen.getByLabelText(label).props.value;
const isCodeValid = () => screen.queryByLabelText('Valid') !== null;

function open(Screen = app.SignUp, params = {}) {
  render(
    <NavigationContext value={navigation as never}>
      <NavigationRouteContext value={{ key: 'screen', name: 'Screen', params }}>
        <app.StoresProvider appStore={appStore}>
          <Screen />
        </app.StoresProvider>
      </NavigationRouteContext>
    </NavigationContext>,
  );
}

function fillIn(userName: string, email: string) {
  type('First Name', 'Ann');
  type('Last Name', 'Lee');
  type('Username', userName);
  type('Email Address', email);
  type('Password', 'Maple2027!');
  type('Confirm password', 'Maple2027!');
}

async function agree() {
  press('Sign Up');
  const age = screen.getAllByRole('checkbox')[0];
  if (!age.props['aria-checked'] && !age.props.accessibilityState?.checked) fireEvent.press(age);
  press('I agree');
  await waitFor(() => expect(appStore.utilsStore.isLoaderVisible).toBe(false), { timeout: 5000 });
}

test('only the promotion code now in the field counts, whichever answer comes last', async () => {
  appStore.authStore.setPromoCode('WELCOME25');
  open();
  await waitFor(() => expect(isCodeValid()).toBe(true));

  exchange.control.delay('authValidatePromoCode', 300);
  type('PROMO CODE (OPTIONAL)', 'MAPLE');
  expect(isCodeValid()).toBe(false);
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  exchange.control.restore();
  type('PROMO CODE (OPTIONAL)', 'MAPLES');
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(isCodeValid()).toBe(false);

  fillIn('annlee', 'annlee@example.com');
  await agree();
  expect(signUp.mock.calls[0][0]).not.toHaveProperty('promoCode');
});

test('a refusal keeps what was typed and what a link brought; the sign-up then uses it up', async () => {
  const { authStore } = appStore;
  authStore.setPromoCode('MAPLE');
  authStore.setAffiliateTag('friend');
  open();
  await waitFor(() => expect(isCodeValid()).toBe(true));
  fillIn('bobsmith', 'olivia@example.com');
  await agree();
  screen.getByText('Email already exists');

  type('Email Address', 'bob@example.com');
  exchange.control.refuse('authSignUp', 'Invalid recaptcha');
  signUp.mockClear();
  await agree();
  expect(signUp).toHaveBeenCalledTimes(3);
  await waitFor(() =>
    expect(alert.mock.calls[0]?.[1]).toBe('Login blocked for security reasons, please try again later.'),
  );
  expect(typed('Password')).toBe('Maple2027!');
  expect(authStore).toMatchObject({ promoCode: 'MAPLE', affiliateTag: 'friend' });
  expect(navigation.replace).not.toHaveBeenCalled();

  exchange.control.restore();
  await agree();
  expect(signUp.mock.lastCall[0]).toEqual({
    countryCode: 'CA',
    email: 'bob@example.com',
    firstName: 'Ann',
    lastName: 'Lee',
    password: 'Maple2027!',
    username: 'bobsmith',
    receiveMarketingEmails: false,
    affiliateTag: 'friend',
    promoCode: 'MAPLE',
  });
  expect(authStore).toMatchObject({ promoCode: '', affiliateTag: '' });
  expect(navigation.replace.mock.calls).toEqual([
    ['VerifyEmail', { email: 'bob@example.com', password: 'Maple2027!', userName: 'bobsmith' }],
  ]);
});

test('a link to a new password that could not be sent leaves the form as it was', async () => {
  open(app.ForgotPassword);
  type('Email', ' olivia@example.com ');
  exchange.control.refuse('authResetPasswordRequest', 'No mail today');
  press('Continue');
  await waitFor(() => expect(alert.mock.calls[0]?.[1]).toBe('No mail today'));
  expect(typed('Email')).toBe('olivia@example.com');

  exchange.control.restore();
  press('Continue');
  await screen.findByText('Check your email address');
  press('Resend');
  await waitFor(() => expect(exchange.control.mails('olivia@example.com')).toHaveLength(2));
  await screen.findByText('Open your email app');
  expect(screen.queryByText('Resend')).toBeNull();
});

test('the reset of two-factor codes says what went wrong, beside what was typed', async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const hide = jest.fn();
  open(() => <app.ResetVerificationModal isVisible hide={hide} />);
  type('Email Address', 'noah@example.com');
  exchange.control.refuse('authSendResetMfaEmail', 'No mail today');
  press('Send code');
  await screen.findByText('No mail today');
  expect(typed('Email Address')).toBe('noah@example.com');

  exchange.control.restore();
  press('Send code');
  await waitFor(() => expect(exchange.control.mails('noah@example.com')).toHaveLength(1));
  type('6-DIGIT CODE', 'abcdef');
  press('Submit code');
  await screen.findByText('The code is wrong or has expired.');
  expect(typed('6-DIGIT CODE')).toBe('abcdef');

  type('6-DIGIT CODE', exchange.control.mails('noah@example.com')[0].code ?? '');
  press('Submit code');
  await waitFor(() => expect(openUrl).toHaveBeenCalledTimes(1));
  expect(hide).not.toHaveBeenCalled();
  await waitFor(() => expect(hide).toHaveBeenCalledTimes(1), { timeout: 4000 });
});

test('the mailed code works once: what failed after it, or only seemed to fail, is tried again without it', async () => {
  app.WebSocketManager.initConnection();
  const { control } = exchange;
  const isDone = () =>
    waitFor(() => expect(appStore.utilsStore.isLoaderVisible).toBe(false), { timeout: 5000 });
  open(app.VerifyEmail, { userName: 'bobsmith', password: 'Maple2027!' });
  type('Code', 'abcdef');
  await isDone();
  await waitFor(() => expect(alert.mock.calls[0]?.[1]).toBe('The code is wrong or has expired.'));
  expect(typed('Code')).toBe('abcdef');

  const { authApi } = app.RestApiService;
  const verifyEmail = authApi.verifyEmail.bind(authApi);
  jest.spyOn(authApi, 'verifyEmail').mockImplementationOnce(async (request) => {
    await verifyEmail(request);
    throw new Error('The answer got lost');
  });
  type('Code', control.mails('bob@example.com')[0].code ?? '');
  await isDone();
  await waitFor(() => expect(alert.mock.calls[1]?.[1]).toMatch(/^The exchange can't be reached/));

  control.refuse('authSignIn');
  press('Verify');
  await isDone();
  expect(appStore.utilsStore.topMessageKey).toBe('default_errors:sign_in_error');
  control.restore();
  press('Verify');
  await isDone();
  expect(appStore.authStore).toMatchObject({ isAuthorized: true, userName: 'bobsmith' });
});

test.each([
  ['Maple2027', 'Maple2027', 'Username cannot be the same as Password'],
  ['maple', 'xMAPLE2027', ''],
])('a password with the user name in it is not taken: %s, %s', (userName, password, shown) => {
  open();
  fillIn(userName, 'ann@example.com');
  type('Password', password);
  type('Confirm password', password);
  press('Sign Up');
  if (shown) screen.getByText(shown);
  else expect(alert.mock.calls[0].slice(0, 2)).toEqual(['Wrong field', 'Password must not contain username']);
  expect(screen.queryByText('I agree')).toBeNull();
});
