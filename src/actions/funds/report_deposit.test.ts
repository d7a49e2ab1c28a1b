/*
 * Sends reports of missing deposits to a simulated exchange and checks the returned value against
 * the alerts, for a success, a refusal and a sign-out before the response.
 */
import { waitFor } from '@testing-library/react-native';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { reportDeposit } from './report_deposit';

const app = openScreen({ as: 'henry' });

/**
 * Names both the API method to call and the operation that the simulated exchange refuses or
 * delays, so the two must stay equal.
 */
const OPERATION = 'missingDepositsSubmitInteracETransfer';
const report = { amount: 250, code: 'CAab12cd', email: 'henry@example.com', name: 'Henry Lavoie' };
const send = () => {
  const { missingDepositsApi } = RestApiService;
  const { accountId } = appStore.userStore;
  return reportDeposit(appStore, () => missingDepositsApi[OPERATION](accountId, report), {
    text: 'deposit:wire_ticket_submitted',
  });
};

test('shows whether the report of a missing deposit was submitted, and unblocks the screen', async () => {
  expect(await send()).toBe(true);
  app.exchange.control.refuse(OPERATION, 'Not now');
  expect(await send()).toBe(false);
  await waitFor(() =>
    expect(app.getAlerts()).toEqual([expect.stringContaining('has been submitted'), 'Not now']),
  );
  expect(appStore.utilsStore.isAppBlocked).toBe(false);
});

test('shows no message about a reported deposit if the user signs out before the response', async () => {
  // The delay keeps the response pending long enough for the sign-out to come first.
  app.exchange.control.delay(OPERATION, 100);
  const sent = send();
  app.signOut();
  expect(await sent).toBe(false);
  expect(app.getAlerts()).toEqual([]);
});
