/*
 * Holds the English wording for registration: the form and its password rules, the marketing
 * choice, email verification and phone verification. The groups become separate namespaces of
 * EN_TEXTS, so a `title` in one doesn't clash with a `title` in another: "verify_email:title" and
 * "phone_number:title" are different texts. No text here has a {{name}} placeholder; the one
 * inserted detail, the website, is fixed when the module loads.
 */
import { COMPANY } from '../company';

/**
 * Some entries are only the start of a sentence. `footer_disclaimer` ends in "outlined in the" and
 * a line break, and `footer_disclaimer_link` completes it on the next line;
 * `verify_email.description` ends in a colon and a space, ready for the email address.
 * `phone_number.description` puts COMPANY.website in capitals for display, so this text is no
 * source for a working link. The password messages name the rule that was broken but enforce
 * nothing: "Min. 8 characters" must be kept in step with the check itself.
 */
export const signUpTexts = {
  sign_up: {
    name_label: 'First Name',
    add_promo: 'Add a promocode',
    surname_label: 'Last Name',
    name_placeholder: 'Your name...',
    surname_placeholder: 'Your surname...',
    username_placeholder: 'Type your username...',
    username_label: 'Username',
    email_label: 'Email Address',
    email_placeholder: 'name@example.com',
    password_label: 'Password',
    conf_password_placeholder: 'Min. 8 characters',
    password_placeholder: 'Min. 8 characters',
    conf_password_label: 'Confirm password',
    old_checkbox_description: 'I confirm that I am of legal age in my province/territory of residence.',
    footer_title: 'Already have an account?',
    footer_button: 'Sign In',
    wrong_field: 'Wrong field',
    consent_title: 'Agree to continue',
    consent: 'I agree',
    contain_username: 'Password must not contain username',
    same_password_name: 'Password must not contain your last name',
    same_password_first_name: 'Password must not contain your first name',
    enter_promo_code: 'Enter promo code',
    promo_code_label: 'PROMO CODE (OPTIONAL)',
    notification_checkbox:
      "By checking this box, I consent to receive marketing messages (including promotions and newsletters) regarding QOVA and its products and services. I acknowledge that I can opt out at any time using the provided unsubscribe mechanism in QOVA's marketing messages. This request for consent is made by QOVA.",
    footer_disclaimer_link: 'Pre-Registration Undertaking',
    footer_disclaimer:
      'QOVA is a Canadian trading platform for buying, selling, and staking various Crypto-Assets and Value Referenced Crypto Assets, as permitted under the terms outlined in the\n',
  },
  receive_mail: {
    title: 'Stay in the loop.',
    description:
      'Do you want to receive personalized email updates about products, services, and special offers based on interests and usage?',
    positive_title: 'Yes, please',
    negative_title: 'Maybe later',
  },
  verify_email: {
    title: 'Verify your email',
    description:
      'Thank you for signing up with QOVA. To complete your registration, we have sent a verification code to your email address: ',
    description2:
      'Please check your inbox and enter the 6-digit verification code below to confirm your email',
    resend: 'Resend',
    footer_title: 'Haven’t received a code?',
  },
  phone_number: {
    title: 'Enter phone number',
    description: `Please enter the phone number you would like to use with ${COMPANY.website.toUpperCase()}`,
    country_title: 'Country',
    country_placeholder: 'Select country...',
    phone_title: 'Phone number',
    phone_placeholder: 'Your phone number',
  },
  channel_picker: {
    title: 'Phone verification',
    subtitle: 'Please select one of two options to verify your phone number.',
    sms: 'SMS',
    phone_call: 'Phone Call',
  },
};
