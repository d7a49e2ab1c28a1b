/*
 * Drives the sign-up, password, two-factor reset and email confirmation screens by label and
 * button name, against a simulated exchange. A test prepares the stores or the exchange first,
 * then opens a screen, types and presses, and finally checks what was shown, sent or stored.
 * Through `app.exchange.control` a test can refuse, delay or silence a request by its name, and
 * read the emails that were sent. `appStore` is shared by the screens and the tests, so values
 * such as the promotion code must be set before the screen opens.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Linking } from 'react-native';
import { RestApiService } from '@/services/rest_api_service';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { pause } from '../../../test/pause';
import { ForgotPassword } from './forgot_password/forgot_password';
import { ResetVerificationModal } from './reset_verification_modal/reset_verification_modal';
import { SignUp } from './sign_up/sign_up';
import { VerifyEmail } from './verify_email/verify_email';

/**
 * Several tests read alerts by position, as in `app.alert.mock.calls[0]`, so they rely on starting
 * without alerts from an earlier test.
 */
const app = openScreen();

let signUp: jest.SpyInstance;
let register: typeof RestApiService.authApi.authSignUp;
// `register` must be bound before the spy is installed. Bound later, it would point to the spy,
// and a mocked sign-up that calls it would not reach the real request directly.
beforeAll(() => {
  const { authApi } = RestApiService;
  register = authApi.authSignUp.bind(authApi);
  signUp = jest.spyOn(authApi, 'authSignUp');
});

/**
 * The `getBy` queries throw if nothing matches, so these helpers also check that the field or
 * button exists.
 */
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const typed = (label: string) => screen.getByLabelText(label).props.value;
/**
 * Uses a query that returns null instead of throwing, so that a test can also assert that the mark
 * is absent.
 */
const isCodeValid = () => screen.queryByLabelText('Valid') !== null;

/**
 * `params` are the route parameters that the screen receives, for example the user name and
 * password for `VerifyEmail`.
 */
const open = (Screen: ComponentType = SignUp, params = {}) => app.show(<Screen />, params);

/**
 * The space after "Mary Ann" is deliberate: one test checks that the form keeps it while the
 * request contains the trimmed name.
 */
function fillIn(userName: string, email: string) {
  type('First Name', 'Mary Ann ');
  type('Last Name', 'Lee');
  type('Username', userName);
  type('Email Address', email);
  type('Password', 'Maple2027!');
  type('Confirm password', 'Maple2027!');
}

/**
 * Submits the form and accepts the terms. Some tests call this again after a failed sign-up, when
 * the age box may still be ticked, and another press would clear it. The ticked state is therefore
 * read first, from either of the two props that can carry it.
 */
async function agree() {
  press('Sign Up');
  const [age] = screen.getAllByRole('checkbox');
  if (age && !age.props['aria-checked'] && !age.props.accessibilityState?.checked) fireEvent.press(age);
  press('I agree');
  await waitFor(() => expect(appStore.utilsStore.isLoaderVisible).toBe(false));
}

test('shows whether the current promotion code is valid, even if the response for a previous code arrives last', async () => {
  appStore.authStore.setPromoCode('WELCOME25');
  open();
  await waitFor(() => expect(isCodeValid()).toBe(true));

  // The hold must be in place before the text changes, or the request for "MAPLE" would be
  // answered normally. The promise resolves to a function that releases the delayed reply.
  const held = app.exchange.control.hold('authValidatePromoCode');
  type('PROMO CODE (OPTIONAL)', 'MAPLE');
  expect(isCodeValid()).toBe(false);
  const sendReply = await held;
  type('PROMO CODE (OPTIONAL)', 'MAPLES');
  await pause(50); // the response for the current code arrives first
  sendReply();
  await pause(50);
  // "MAPLE" is a valid code, so its late reply would bring the mark back if the form didn't ignore
  // replies for a code that is no longer in the field.
  expect(isCodeValid()).toBe(false);

  fillIn('annlee', 'annlee@example.com');
  await agree();
  // A code that isn't valid is left out of the request entirely, and the sign-up still goes ahead
  // without it.
  expect(signUp.mock.lastCall[0]).not.toHaveProperty('promoCode');
});

test('hides an error in the sign-up form as soon as its cause is fixed, even if the user fixes it in a different field', () => {
  open();
  fillIn('Maple2027', 'ann@example.com');
  const [same, differs] = ['Username cannot be the same as Password', "Passwords don't match"];
  type('Password', 'Maple2027');
  type('Confirm password', 'Maple2027');
  press('Sign Up');
  screen.getByText(same);
  // The password no longer equals the user name, which clears the first error although the user
  // name itself wasn't touched. The confirmation still holds "Maple2027", so the next press
  // reports the mismatch.
  type('Password', 'Maple2028');
  expect(screen.queryByText(same)).toBeNull();

  press('Sign Up');
  screen.getByText(differs);
  // "Maple202" still differs from "Maple2027", so an edit alone must not hide the error. It goes
  // only when the two fields are equal again.
  type('Password', 'Maple202');
  screen.getByText(differs);
  type('Password', 'Maple2027');
  expect(screen.queryByText(differs)).toBeNull();
});

test('keeps the entered data and the promotion code from a link until the sign-up succeeds', async () => {
  const { authStore } = appStore;
  authStore.setPromoCode('MAPLE');
  authStore.setAffiliateTag('friend');
  open();
  await waitFor(() => expect(isCodeValid()).toBe(true));
  // This address already belongs to another customer, so the first attempt fails.
  fillIn('bobsmith', 'olivia@example.com');
  await agree();
  screen.getByText('Email already exists');

  type('Email Address', 'bob@example.com');
  app.exchange.control.refuse('authSignUp', 'Invalid recaptcha');
  // Forgets the attempt with the taken address, so that the count below covers one submission
  // only.
  signUp.mockClear();
  await agree();
  // One submission leads to three requests: after this particular refusal, the app tries twice
  // more before it shows the alert.
  expect(signUp).toHaveBeenCalledTimes(3);
  await waitFor(() =>
    expect(app.alert.mock.calls[0]?.[1]).toBe('Login blocked for security reasons, please try again later.'),
  );
  expect(typed('Password')).toBe('Maple2027!');
  expect(typed('First Name')).toBe('Mary Ann ');
  expect(authStore).toMatchObject({ promoCode: 'MAPLE', affiliateTag: 'friend' });
  expect(app.navigation.replace).not.toHaveBeenCalled();

  app.exchange.control.restore();
  await agree();
  expect(signUp.mock.lastCall[0]).toEqual({
    countryCode: 'CA',
    email: 'bob@example.com',
    firstName: 'Mary Ann',
    lastName: 'Lee',
    password: 'Maple2027!',
    username: 'bobsmith',
    receiveMarketingEmails: false,
    affiliateTag: 'friend',
    promoCode: 'MAPLE',
  });
  // The stored code and tag are cleared only now. Clearing them earlier would lose them for the
  // retry after a failed attempt.
  expect(authStore).toMatchObject({ promoCode: '', affiliateTag: '' });
  // The password travels along because the next screen signs the user in once the email address is
  // confirmed.
  expect(app.navigation.replace.mock.calls).toEqual([
    ['VerifyEmail', { email: 'bob@example.com', password: 'Maple2027!', userName: 'bobsmith' }],
  ]);
});

test('treats a repeated sign-up as successful if the response to the first one was lost', async () => {
  open();
  fillIn('carlfox', 'carl@example.com');
  // The request reaches the exchange and creates the account, and only then does the call fail as
  // if the reply were lost. The replacement applies to one call, so the later attempts run
  // normally.
  signUp.mockImplementationOnce(async (...request: Parameters<typeof register>) => {
    await register(...request);
    throw { isLost: true, isUnanswered: true };
  });
  await agree();
  await waitFor(() => expect(app.alert.mock.calls[0]?.[1]).toMatch(/^The exchange can’t be reached/));
  expect(app.navigation.replace).not.toHaveBeenCalled();

  // A repeated sign-up must succeed only with the user's own email address, not with the address of another customer.
  type('Email Address', 'olivia@example.com');
  await agree();
  screen.getByText('Email already exists');
  // The account from the first attempt exists by now, and the same details must lead on to the
  // confirmation screen instead of an error.
  type('Email Address', 'carl@example.com');
  await agree();
  expect(app.navigation.replace).toHaveBeenCalledWith('VerifyEmail', {
    email: 'carl@example.com',
    password: 'Maple2027!',
    userName: 'carlfox',
  });
});

test("keeps the entered email address if the email for choosing a new password can't be sent", async () => {
  open(ForgotPassword);
  type('Email', ' olivia@example.com ');
  app.exchange.control.refuse('authResetPasswordRequest', 'No mail today');
  press('Continue');
  await waitFor(() => expect(app.alert.mock.calls[0]?.[1]).toBe('No mail today'));
  // The spaces around the address are removed in the field itself, and the failed request doesn't
  // empty it.
  expect(typed('Email')).toBe('olivia@example.com');

  app.exchange.control.restore();
  press('Continue');
  await screen.findByText('Check your email address');
  press('Resend');
  // The refused request sent nothing, so the two emails come from the second "Continue" and from
  // "Resend".
  await waitFor(() => expect(app.exchange.control.mails('olivia@example.com')).toHaveLength(2));
  await screen.findByText('Open your email app');
  expect(screen.queryByText('Resend')).toBeNull();
});

test('shows why resetting two-factor codes failed, and keeps the entered email address and code', async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const hide = jest.fn();
  open(() => <ResetVerificationModal isVisible hide={hide} />);
  type('Email Address', 'noah@example.com '); // Autocomplete on phones adds a space after an email address.
  // In this modal the reason for a failure appears as text on the screen, not in an alert.
  app.exchange.control.refuse('authSendResetMfaEmail', 'No mail today');
  press('Send code');
  await screen.findByText('No mail today');
  expect(typed('Email Address')).toBe('noah@example.com');

  app.exchange.control.restore();
  press('Send code');
  await waitFor(() => expect(app.exchange.control.mails('noah@example.com')).toHaveLength(1));
  // Has the right length but is not the code that was sent, so the refusal comes from the
  // exchange.
  type('6-DIGIT CODE', 'abcdef');
  press('Submit code');
  await screen.findByText('The code is wrong or has expired.');
  expect(typed('6-DIGIT CODE')).toBe('abcdef');

  type('6-DIGIT CODE', app.exchange.control.mails('noah@example.com')[0]?.code ?? '');
  press('Submit code');
  await waitFor(() => expect(openUrl).toHaveBeenCalledTimes(1));
  // Fixes the order: the link opens first, and the modal closes only afterwards. Both steps
  // happening at once would fail here.
  expect(hide).not.toHaveBeenCalled();
  await waitFor(() => expect(hide).toHaveBeenCalledTimes(1));
});

test('asks for the password again if the email address was confirmed, but the password is wrong', async () => {
  WebSocketManager.initConnection();
  const { authApi } = RestApiService;
  // Puts a fresh confirmation code into the mailbox, from which the test reads it below.
  await authApi.resendUserEmailConfirmation({ username: 'lucas' });
  open(VerifyEmail, { userName: 'lucas', password: 'mistyped' });
  // Nothing presses "Verify" here: entering the complete code submits it.
  type('Code', app.exchange.control.mails('lucas@example.com')[0]?.code ?? '');
  const { replace } = app.navigation;
  // Only the user name is passed on. The mistyped password is dropped, so the user has to enter it
  // again.
  await waitFor(() => expect(replace.mock.calls).toEqual([['SignInBiometrics', { userName: 'lucas' }]]));
  expect(appStore.utilsStore.topMessageKey).toBe('Invalid username or password');
});

test('allows the user to cancel the sign-in that follows an email confirmation', async () => {
  WebSocketManager.initConnection();
  const { authApi } = RestApiService;
  jest.spyOn(authApi, 'verifyEmail').mockResolvedValueOnce({ data: { accepted: true } } as never);
  const infoRequest = jest.spyOn(authApi, 'authGetPublicUserInfo');
  // The sign-in asks for this information and gets no answer, so the loader stays until it is
  // cancelled. Waiting for the request proves that the confirmation is over and the sign-in has
  // begun.
  app.exchange.control.silence('authGetPublicUserInfo');
  open(VerifyEmail, { userName: 'lucas', password: 'Maple2027!' });
  type('Code', '123456');
  await waitFor(() => expect(infoRequest).toHaveBeenCalled());
  await act(async () => appStore.utilsStore.cancelLoaders());
  expect(appStore.utilsStore.isLoaderVisible).toBe(false);
});

test('never sends an email confirmation code again after the back end has accepted it', async () => {
  WebSocketManager.initConnection();
  const { control } = app.exchange;
  // Each submission shows the loader, so its disappearance marks the end of an attempt.
  const isDone = () => waitFor(() => expect(appStore.utilsStore.isLoaderVisible).toBe(false));
  open(VerifyEmail, { userName: 'bobsmith', password: 'Maple2027!' });
  type('Code', 'abcdef');
  await isDone();
  await waitFor(() => expect(app.alert.mock.calls[0]?.[1]).toBe('The code is wrong or has expired.'));
  expect(typed('Code')).toBe('abcdef');
  control.refuse('verifyEmail', '');
  press('Verify');
  await waitFor(() => expect(app.alert.mock.calls[1]?.[1]).toBe('Error'));
  control.restore();

  const { authApi } = RestApiService;
  const verifyEmail = authApi.verifyEmail.bind(authApi);
  // The back end accepts the code, but the app sees a lost reply and can't tell whether the code
  // was used. The real method was bound before this replacement, so calling it doesn't run the
  // replacement again.
  jest.spyOn(authApi, 'verifyEmail').mockImplementationOnce(async (request) => {
    await verifyEmail(request);
    throw { isLost: true, isUnanswered: true };
  });
  type('Code', control.mails('bob@example.com')[0]?.code ?? '');
  await isDone();
  await waitFor(() => expect(app.alert.mock.calls[2]?.[1]).toMatch(/^The exchange can’t be reached/));

  // With only the sign-in refused, a sign-in error proves that the app got past the confirmation.
  // The last press then completes the sign-in with the same code still in the field.
  control.refuse('authSignIn');
  press('Verify');
  await isDone();
  expect(appStore.utilsStore.topMessageKey).toBe('default_errors:sign_in_error');
  control.restore();
  press('Verify');
  await isDone();
  expect(appStore.authStore).toMatchObject({ isAuthorized: true, userName: 'bobsmith' });
});

// In the first row the password equals the user name. In the second it merely contains it in
// different letter case: "maple" inside "xMAPLE2027".
test.each([
  ['Maple2027', 'Maple2027', 'Username cannot be the same as Password'],
  ['maple', 'xMAPLE2027', ''],
])(
  'rejects a password that contains the user name: user name %s, password %s',
  (userName, password, shown) => {
    open();
    fillIn(userName, 'ann@example.com');
    type('Password', password);
    type('Confirm password', password);
    press('Sign Up');
    // A row with a form message expects it on the page. Otherwise the title and text of the latest
    // alert are compared, and its remaining arguments are ignored.
    if (shown) screen.getByText(shown);
    else
      expect(app.alert.mock.lastCall?.slice(0, 2)).toEqual([
        'Wrong field',
        'Password must not contain username',
      ]);
    // The consent step must not open while the password is rejected.
    expect(screen.queryByText('I agree')).toBeNull();
  },
);
