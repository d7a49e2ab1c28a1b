import { codeFailureText, failureText, isReplyLost } from './failure_text';

test.each([
  ['a refusal with a message', { status: 400, data: { message: 'Too late' } }, 'Too late', false],
  ['a refusal with an error text', { status: 400, data: { error: 'Too late' } }, 'Too late', false],
  ['a refusal without a reason', { status: 404, data: '' }, 'common:please_try_again', false],
  [
    'a refused captcha',
    { status: 400, data: { error: 'Invalid recaptcha' } },
    'default_errors:login_block',
    false,
  ],
  ['a gateway error', { status: 502, data: '<html>' }, 'common:please_try_again', true],
  ['a request without a response', new Error('Network Error'), 'default_errors:exchange_unreachable', true],
  [
    'a request that was not sent because of the network',
    { notSent: 'offline' },
    'default_errors:exchange_unreachable',
    false,
  ],
  [
    'a request that was not sent because the access token could not be renewed',
    Object.assign(new Error(), { notSent: 'renewal_failed' }),
    'default_errors:no_response',
    false,
  ],
  ['a refusal by the engine', { msg: 'Market is closed', code: 1 }, 'Market is closed', false],
  [
    'a refusal by the engine without a reason',
    { msg: undefined, code: undefined },
    'common:please_try_again',
    false,
  ],
  ['an engine request without a reply', { isLost: true }, 'default_errors:exchange_unreachable', true],
  ['an engine request that was never sent', {}, 'default_errors:exchange_unreachable', false],
])('returns the right error text for %s', (_, failure, text, isLost) => {
  expect(failureText(failure, 'common:please_try_again')).toBe(text);
  expect(isReplyLost(failure)).toBe(isLost);
});

test("doesn't report a wrong phone verification code if the request with the code was never sent", () => {
  expect(codeFailureText({ notSent: 'renewal_failed' })).toBe('default_errors:no_response');
});

test.each([
  ['expired code', { status: 400, data: { errorCode: 'AUTH002', error: 'Expired' } }, true],
  ['refusal without an error code', { status: 400, data: { error: 'Refused' } }, true],
  [
    'unsupported province',
    { status: 400, data: { errorCode: 'USR0003', error: 'Not in this province yet.' } },
    false,
  ],
])(
  'explains why the back end refused a request with a phone verification code: %s',
  (_, failure, isAboutCode) => {
    expect(codeFailureText(failure)).toBe(
      isAboutCode ? 'default_errors:code_is_not_correct' : failure.data.error,
    );
  },
);
