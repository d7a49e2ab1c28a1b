import { i18n } from '@/translations';
import { toPhoneNumber } from '@/utils/phone_number';
import {
  getEmailValidationError as email,
  getPasswordEqualityValidationError as equality,
  getInteracCodeError as interac,
  getMessageTransferValidationError as message,
  getNameValidationError as name,
  getPasswordValidationError as password,
  getPhoneValidationError as phone,
  getUsernameValidationError as username,
} from './validators';

const REQUIRED = 'This field is required';

test.each([
  [email, ['  '], REQUIRED],
  [email, ['ann@example'], 'Should be a valid email'],
  [email, ['ann.lee+x@mail.example.com'], ''],

  [username, [''], REQUIRED],
  [username, ['ann'], 'Minimum length: 4 symbols'],
  [username, ['    '], 'Please do not use special characters'],
  [username, ['ann7'], ''],

  [interac, [undefined], REQUIRED],
  [interac, ['123456789'], 'Minimum length: 8 symbols'],
  [interac, ['1234-678'], 'Wrong format of input'],
  [interac, ['CA12345x'], ''],

  [password, ['    '], REQUIRED],
  [password, ['abcde'], 'Passwords require 8-64 characters, an upper case letter, a symbol or number.'],
  [
    password,
    ['É'],
    'Passwords require 8-64 characters, a lower case letter, an upper case letter, a symbol or number.',
  ],
  [password, [`Aa1${'x'.repeat(62)}`], 'Passwords require 8-64 characters.'],
  [password, ['Correct horse 1'], ''],

  [equality, ['', 'Secret123'], 'Password Required.'],
  [equality, ['secret123', 'Secret123'], 'Passwords require an upper case letter.'],
  [equality, ['Secret123', ''], REQUIRED],
  [equality, ['Secret123', 'Secret124'], "Passwords don't match"],
  [equality, ['Secret123', 'Secret123'], ''],

  [message, ['Happy\nbirthday'], 'Only letters, digits and special characters are allowed.'],
  [message, ["It's for you! {50%} \\o/"], ''],
  [message, ['Noël'], 'Only letters, digits and special characters are allowed.'],
  [message, ['`ls` ~ 5 €'], 'Only letters, digits and special characters are allowed.'],
  [message, [''], ''],
] as [(...typed: (string | undefined)[]) => Parameters<typeof i18n.t>[0], string[], string][])(
  'uses %p to validate the input %j (expected error: "%s")',
  (validate, typed, shown) => {
    expect(i18n.t(validate(...typed))).toBe(shown);
  },
);

test.each([
  ['Zoé', ''],
  ['Zoe\u0301', ''], // "é" as two characters: the letter "e" and a combining accent
  ["O'Connor", ''],
  ['O’Connor', ''],
  ['Jean-François', ''],
  ['Mary Ann', ''],
  ['St. John', ''],
  ['Đặng', 'Please use letters only'], // the app doesn't accept the letter "ặ" in names
  ['R2D2', 'Please use letters only'],
  ['-Ann', 'Please use letters only'],
  ['\u0301Ann', 'Please use letters only'],
  ['Ann×Lee', 'Please use letters only'],
  [' ', REQUIRED],
])('validates the name %j (expected error: "%s")', (typed, shown) => {
  expect(i18n.t(name(typed))).toBe(shown);
});

const SENT = '+16045550199';
const NO_PHONE = 'Invalid phone number';

const PHONE_NUMBERS = [
  ['6045550199', SENT, ''],
  ['(604) 555-0199', SENT, ''],
  ['604.555.0199 ', SENT, ''],
  ['1 604 555 0199', SENT, ''],
  ['+1 (604) 555-0199', SENT, ''],
  ['604555019', '+1604555019', NO_PHONE],
  ['604 555 0199 0', '+160455501990', NO_PHONE],
  ['104 555 0199', '+1045550199', NO_PHONE],
  ['+47 22 12 34 56', '+1+4722123456', NO_PHONE], // ten digits, but not a number from Canada
  ['', '+1', NO_PHONE],
] as const;

test.each(PHONE_NUMBERS)('converts the entered phone number "%s" to %s', (typed, sent) => {
  expect(toPhoneNumber(`+1${typed}`)).toBe(sent);
});

test.each(PHONE_NUMBERS)('accepts only Canadian phone numbers: "%s"', (typed, _, shown) => {
  expect(i18n.t(phone(`+1${typed}`))).toBe(shown);
});
