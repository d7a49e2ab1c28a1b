/*
 * Gives the English wording for the way into the app: the start screen, the suitability notice,
 * the privacy summary, sign-in, biometrics, PIN, password reset and verification codes. Each
 * top-level group becomes a namespace of EN_TEXTS and is read through lookUp. Two kinds of
 * insertion are used: COMPANY details are built in when the module loads, while {{ }} names are
 * filled at each lookup. With position 1 and count 4, `privacy.position` gives "DISCLAIMER 1 OF
 * 4"; with timeRemaining 30, `footer_button_disabled` gives "Resend (30)".
 */
import { COMPANY } from '../company';

/**
 * Several sentences are cut into pieces so that a link or an address can stand between them, and
 * their edge spaces and punctuation belong to the sentence. In `start_privacy` the order is
 * `footer`, `footer_link`, `footer_2`, and for the contact line `address`, `address_link`,
 * `address_2`, `address_email`, `address_3`. Trimming a piece would glue words together. Names
 * such as '2FA' are quoted because an identifier can't start with a digit; lookUp treats them like
 * others, so "2FA:invalid" and "sign_in:error.text.2FA" both work. Names must not contain a space,
 * dot or colon, since lookUp splits keys at those signs or rejects them.
 */
export const signInTexts = {
  start: {
    get_started: 'Get started',
    have_account: 'Have an account?',
    sign_in: 'Sign in',
  },
  start_privacy: {
    title: 'Is a QOVA Account right for you?',
    scroll_bottom: 'Scroll to bottom',
    offers: 'QOVA offers the following:',
    footer: 'Before creating an account with QOVA, we encourage prospective users to thoroughly review the ',
    footer_2:
      ' and the applicable agreements that apply to a QOVA account to ensure its appropriateness for their needs.',
    footer_link: 'Relationship Disclosure Document (RDD)',
    offers_1:
      'A self-directed trading platform that enables users to make their own investment decisions and trade at their preferred pace.',
    offers_2:
      'A flexible platform that allows users to trade Crypto-Assets from any electronic device through the web or app version of the site.',
    offers_3:
      'Electronic documentation for account opening, trade confirmations, and other correspondence, enabling users to easily manage their accounts and track their trades.',
    subtitle:
      'QOVA is a Canadian trading platform for buying, selling, and staking various Crypto-Assets and Value Referenced Crypto Assets, as permitted under the terms outlined in the ',
    subtitle_link: 'Pre-Registration Undertaking',
    start: 'To begin using QOVA, prospective users must meet the following criteria:',
    start_1: 'Be a Canadian resident and have an account with a Canadian financial institution.',
    start_2:
      'Be of the age of majority in the province of their residency and provide detailed verification information, including a government-issued photo ID and selfie.',
    address: "For more information, please visit QOVA's official website at ",
    address_link: COMPANY.website,
    address_2: '. If you have any further inquiries, you can contact QOVA via email at ',
    address_email: COMPANY.supportEmail,
    address_3: ` or by mail at ${COMPANY.address.join(', ')}.`,
  },
  privacy: {
    title: 'Our Privacy Policy',
    brief_summary: 'Below is a brief summary of how we process your personal data.',
    i_acknowledge: 'I acknowledge',
    position: 'DISCLAIMER {{ position }} OF {{ count }}',
  },
  sign_in: {
    biometric_has_changed: 'Biometrics has been changed.',
    session_ended: 'Your session has ended. Please sign in again.',
    title: 'Welcome back,',
    subtitle: 'Sign in to continue',
    password_label: 'Password',
    biometrics: 'Sign in',
    password_placeholder: 'Min. 8 characters',
    username_label: 'Username',
    username_placeholder: 'Min. 4 characters',
    footer_title: 'Don’t have an account?',
    footer_button: 'Sign Up',
    '2FA': '2-Factor Authentication',
    forgot_password: 'Forgot Password?',
    choose_username: 'Choose Username',
    add_user: 'Add new User',
    sign_in_with_password: 'Sign in with password',
    '2FADescription':
      'Open the 2 Factor Authentication app on your device to use your authentication code and verify your identity',
    error: {
      text: {
        '2FA': 'Entered verification code is invalid',
        email_confirmation:
          'Your email address is not verified. Check your inbox for the verification email and click the link to activate your account.',
        account_closed: `Your account has been closed. Please contact ${COMPANY.supportEmail} to re-open your account.`,
      },
    },
  },
  bio_disclaimer: {
    title: 'Permission to Enable Biometric Sign-In',
    description_1:
      'By using biometrics to sign in to the QOVA mobile app, you will be able to access your QOVA account without providing additional sign-in credentials.',
    description_2: 'By enabling the biometric sign-in feature, you agree to the following:',
    description_3:
      'Any fingerprint or face registration on this device can be used to sign into the QOVA mobile app.',
    description_4:
      'Before enabling biometrics sign-in, ensure that only your biometrics are registered on this device, and no one else knows your device passcode.',
  },
  pin: {
    footer_button: 'Forgot PIN?',
  },
  forgot_password: {
    title: 'Forgot Password',
    description: 'Please type your email address to receive your password reset authorization email.',
    email: 'Email',
    check_email: 'Check your email address',
    sentence1: 'We’ve sent an email to\n',
    sentence2: '. Click the link in the email to reset your password.',
    desc2:
      'If you don’t see the email, check other places it might be, like your junk, spam, social or other folders.',
    open_email: 'Open your email app',
    footer_title: 'I didn’t receive an email',
    footer_button: 'Resend',
  },
  verification_code: {
    title: 'Verification code',
    '2FA_title': '2-Factor Authentication',
    phone_description: 'Please enter the verification code we sent to your phone number.',
    '2FA_description':
      'Open the 2 Factor Authentication app on your device to use your authentication code and verify your identity',
    resend: 'Resend',
    resend_code: 'Resend code?',
    footer_button_disabled: 'Resend ({{ timeRemaining }})',
    footer_title: 'I didn’t receive a message',
    reset_2fa: 'Reset your 2FA',
    reset: {
      title: 'Reset 2FA',
      ask: 'Please enter your email',
      send: 'Send code',
      wait: 'Please wait for a 6-digit verification code to be delivered to your email. Don’t guess the verification code as you may be locked out for a period of time.',
      code: '6-DIGIT CODE',
      submit: 'Submit code',
    },
  },
  '2FA': {
    request_sent: 'Your request has been sent',
    upload_received: 'We have received your upload',
    invalid: '2FA code is invalid',
  },
};
