import { codeFailureText, isReplyLost } from './failure_text';

test('treats an error while parsing a response as a lost reply, because the server may have made the change', () => {
  expect(isReplyLost(new TypeError('Not a record'))).toBe(true);
});

test("doesn't report a wrong phone verification code if the request with the code was never sent", () => {
  expect(codeFailureText({ notSent: 'renewal_failed' })).toBe('default_errors:no_response');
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
