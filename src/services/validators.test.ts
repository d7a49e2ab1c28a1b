import { i18n } from '@/translations';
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
const NO_PHONE = 'Invalid phone number';

test.each([
  [email, ['  '], REQUIRED],
  [email, ['ann@example'], 'Should be a valid email'],
  [email, ['ann.lee+x@mail.example.com'], ''],

  [username, [''], REQUIRED],
  [username, ['ann'], 'Minimum length: 4 symbols'],
  [username, ['    '], 'Please do not use special characters'],
  [username, ['ann7'], ''],

  [name, [' '], REQUIRED],
  [name, ["O'Hara"], 'Must be a string'],
  [name, ['Ann'], ''],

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

  [phone, [' '], REQUIRED],
  [phone, ['+1'], NO_PHONE],
  [phone, ['+11165550123'], NO_PHONE],
  [phone, ['+1(416) 555-0123'], NO_PHONE],
  [phone, ['+14165550123'], ''],

  [message, ['Happy\nbirthday'], 'Only letters, digits and special characters are allowed.'],
  [message, ['Happy birthday, Ann!'], ''],
  [message, [''], ''],
] as [(...typed: (string | undefined)[]) => Parameters<typeof i18n.t>[0], string[], string][])(
  '%p of %j says "%s"',
  (validate, typed, shown) => {
    expect(i18n.t(validate(...typed))).toBe(shown);
  },
);
