import { failureText, isReplyLost } from '@/services/failure_text';
import { i18n } from '@/translations';
import { getCaptchaToken } from './captcha_token';

test('reports a connection problem and no lost reply if no captcha token arrives, because nothing was sent', async () => {
  jest.useFakeTimers();
  const failure = getCaptchaToken({ getCaptcha: () => {} }).catch((reason) => reason);
  jest.runAllTimers();
  expect(i18n.t(failureText(await failure))).toMatch('The exchange can’t be reached');
  expect(isReplyLost(await failure)).toBe(false);
});
