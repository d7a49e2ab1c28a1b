import { codeFailureText, failureText, isReplyLost } from './failure_text';

test.each([
  ['a refusal in words', { status: 400, data: { message: 'Too late' } }, 'Too late', false],
  ['a refusal of the newer kind', { status: 400, data: { error: 'Too late' } }, 'Too late', false],
  ['a refusal without words', { status: 404, data: '' }, 'common:please_try_again', false],
  [
    'a refused captcha',
    { status: 400, data: { error: 'Invalid recaptcha' } },
    'default_errors:login_block',
    false,
  ],
  ['a back end in trouble', { status: 502, data: '<html>' }, 'common:please_try_again', true],
  ['no answer', new Error('Network Error'), 'default_errors:exchange_unreachable', true],
  ["the engine's refusal", { msg: 'Market is closed', code: 1 }, 'Market is closed', false],
  [
    "the engine's refusal without words",
    { msg: undefined, code: undefined },
    'common:please_try_again',
    false,
  ],
  ['an engine that did not answer', { isLost: true }, 'default_errors:exchange_unreachable', true],
  ['a request that never left', {}, 'default_errors:exchange_unreachable', false],
])('%s', (_, failure, text, isLost) => {
  expect(failureText(failure, 'common:please_try_again')).toBe(text);
  expect(isReplyLost(failure)).toBe(isLost);
});

test.each([
  ['the code itself', { status: 400, data: { errorCode: 'AUTH002', error: 'Expired' } }, true],
  ['nothing in particular', { status: 400, data: { error: 'Refused' } }, true],
  [
    'something else',
    { status: 400, data: { errorCode: 'USR0003', error: 'Not in this province yet.' } },
    false,
  ],
])('a refusal for %s', (_, failure, isAboutCode) => {
  expect(codeFailureText(failure)).toBe(
    isAboutCode ? 'default_errors:code_is_not_correct' : failure.data.error,
  );
});
