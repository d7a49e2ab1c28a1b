import { i18n } from '@/translations';
import { codeFailureText, failureText, isReplyLost } from './failure_text';

const ERROR = 'Something went wrong. Please try again.';
const LIMIT = 'Too many attempts. Please wait a few minutes and try again.';

test.each([
  ['a list', 400, { message: ['Too low', 'Too late'], error: 'Bad Request' }, 'Too low\nToo late'],
  ['plain text', 429, 'Please try again at 6 pm.', 'Please try again at 6 pm.'],
  ['a code', 400, { error: 'Not_Enough_Funds' }, 'Not Enough Funds'],
  ['a web page', 403, '<html><h1>Forbidden</h1></html>', ERROR],
  ['a web page about too many requests', 429, '\n<html></html>', LIMIT],
  ['an empty response', 400, '', ERROR],
])('explains a failed request to the user if the back end responds with %s', (_, status, data, shown) => {
  expect(i18n.t(failureText({ status, data }))).toBe(shown);
});

test('treats an error while parsing a response as a lost reply, because the server may have made the change', () => {
  expect(isReplyLost(new TypeError('Not a record'))).toBe(true);
});

test("doesn't report a wrong phone verification code if the request with the code was never sent", () => {
  expect(codeFailureText({ notSent: 'renewal_failed' })).toBe('default_errors:no_response');
});

test("doesn't report a wrong phone verification code if the user has sent too many codes", () => {
  const failure = { status: 429, data: 'Try again later.', isLost: false };
  expect(codeFailureText(failure)).toBe('Try again later.');
});

test.each([
  ['expired code', { errorCode: 'AUTH002', error: 'Expired' }, true],
  ['refusal without an error code', { error: 'Refused' }, true],
  ['unsupported province', { errorCode: 'USR0003', error: 'Not in this province yet.' }, false],
])(
  'explains why the back end refused a request with a phone verification code: %s',
  (_, data, isAboutCode) => {
    expect(codeFailureText({ data, isLost: false })).toBe(
      isAboutCode ? 'default_errors:code_is_not_correct' : data.error,
    );
  },
);
