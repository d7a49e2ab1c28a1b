/*
 * Replaces `fetch` with a stub that collects the text of each report, then triggers every failure
 * twice to see which repeats are sent.
 */
import { captureException } from '@sentry/react-native';
import { waitFor } from '@testing-library/react-native';
import { LOGGER_CONFIG } from '@/config/keys';
import { crashReports } from '@/platform/crash_reports';
import { Logger } from './logger';

test('sends a report for every withdrawal to a bank account, but only one report for a repeated failure', async () => {
  const sent: unknown[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, request) => {
    // A Sentry envelope has one JSON document per line: the envelope header, the item header and
    // then the event, which is at index 2.
    const { message, exception } = JSON.parse(String(request?.body).split('\n')[2] ?? '');
    sent.push(message ?? exception.values[0].value);
    return new Response();
  });
  crashReports.start('https://key@crash.test/1', 'prod');

  for (const _ of [1, 2]) Logger.error(`${LOGGER_CONFIG.WITHDRAW_FIAT_ACTION}_0`);
  for (const _ of [1, 2]) Logger.error('GET /orders', { status: 502 });
  for (const _ of [1, 2]) captureException(new Error('Not caught'));
  // Reports are sent asynchronously. This error is triggered last, so its arrival is the signal to
  // compare the whole list.
  await waitFor(() => expect(sent).toContain('Not caught'));
  expect(sent).toEqual([
    '["WithdrawFiatAction_0"]',
    '["WithdrawFiatAction_0"]',
    '["GET /orders",{"status":502}]',
    'Not caught',
  ]);
});
