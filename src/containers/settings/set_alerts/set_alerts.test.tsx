/*
 * Runs the price alert form against the test app and checks what ends up in the stored list. One
 * group of cases loses the response to a create request and expects exactly one new alert in the
 * end. The last test goes from the list of alerts into the form and expects an update to change
 * nothing but the target price.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { RestApiService } from '@/services/rest_api_service';
import { openScreen } from '../../../../test/open_screen';
import { Alerts } from '../alerts/alerts';
import { SetAlerts } from './set_alerts';

const app = openScreen({ as: 'olivia' });
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const alerts = async () => (await RestApiService.priceMovementAlertsApi.priceMovementAlertsGet())?.data ?? [];

const CREATED = 'Created successfully!';

// `words` holds all messages in the order in which they appear. The first belongs to the first
// press. A second entry means that the user has to press "Create" again.
test.each<[what: string, isMade: boolean, isReadingRefused: boolean, words: unknown[]]>([
  ['was created', true, false, [CREATED]],
  ['was not created', false, false, [expect.stringMatching(/can’t be reached/), CREATED]],
  [
    "was created, but the list of alerts can't be loaded",
    true,
    true,
    [expect.stringMatching(/may have been saved/), CREATED],
  ],
])(
  "doesn't create a price alert twice after a lost response: the alert %s",
  async (_, isMade, isReadingRefused, words) => {
    const { priceMovementAlertsApi } = RestApiService;
    // Taken before the spy replaces the method, so the mock can still reach the real one. Binding
    // keeps `this` intact when it is called on its own.
    const create = priceMovementAlertsApi.priceMovementAlertsCreate.bind(priceMovementAlertsApi);
    // From the second test case on, the list contains the price alerts of the previous test cases.
    const before = (await alerts()).length;
    // Replaces a single call. A later create request reaches the real method again.
    jest
      .spyOn(priceMovementAlertsApi, 'priceMovementAlertsCreate')
      .mockImplementationOnce(async (request) => {
        if (isMade) await create(request);
        // Thrown after the optional create, so the form sees the same failure whether or not the
        // alert exists.
        throw { isLost: true, isUnanswered: true };
      });
    app.show(<SetAlerts />);
    fireEvent.changeText(screen.getByLabelText('Condition value'), '50000');
    // Makes reading the list fail as well, so the form can't find out whether the alert was
    // created.
    if (isReadingRefused) app.exchange.control.refuse('priceMovementAlertsGet');
    press('Create');
    await waitFor(() => expect(app.getAlerts()).toEqual(words.slice(0, 1)));
    // Must come before the second press, because that attempt needs to read the list again.
    app.exchange.control.restore();
    if (words.length > 1) press('Create');
    await waitFor(() => expect(app.getAlerts()).toEqual(words));
    // Adding exactly one covers both errors: 0 would mean a lost alert, 2 a duplicate.
    expect(await alerts()).toHaveLength(before + 1);
  },
);

test('keeps the other settings of a price alert when the user changes its target price', async () => {
  // Each of the first three values differs from the defaults for a new alert, so a request that
  // fell back to the defaults would fail the comparison at the end.
  const kept = {
    emailNotification: false,
    smsNotification: true,
    type: 'EVERY_TIME',
    instrumentSymbol: 'BTCUSDT',
  } as const;
  const condition = { type: 'ASK_LESS_THAN', value: 0.25 } as const;
  const { priceMovementAlertsApi } = RestApiService;
  await priceMovementAlertsApi.priceMovementAlertsCreate({ ...kept, condition });
  app.show(<Alerts />);
  fireEvent.press(await screen.findByText(/Ask less than/));
  // Takes the route parameters that the list really passed to the form, so the test also covers
  // the handover between the two screens.
  const [[, params]] = app.navigation.navigate.mock.calls;

  app.show(<SetAlerts />, params);
  // Confirming the selected asset again must not change the market of the price alert.
  press('Asset: BTC');
  press('Confirm');
  fireEvent.changeText(screen.getByLabelText('Condition value'), '0.3');
  press('Update');
  await waitFor(() => expect(app.getAlerts()).toEqual(['Updated successfully!']));
  // Only the listed fields are compared, so others on the stored alert don't matter.
  expect((await alerts()).at(-1)).toMatchObject({ ...kept, condition: { ...condition, value: 0.3 } });
});
