/*
 * Pauses and resumes recurring purchases under two verification levels and checks how many the
 * screen shows as running. `choose` performs a menu action, and `running` counts the visible
 * labels, which the test compares with the count at the start.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { appStore } from '@/stores';
import { AccountVerificationLevel } from '@/stores/scopes';
import { openScreen } from '../../../../test/open_screen';
import { RecurringHistory } from './recurring_history';

const app = openScreen({ as: 'jade' });

const running = () => screen.queryAllByText('Running').length;

/**
 * Opens the menu of the first recurring purchase with this state, such as "Running", and presses an action in the menu.
 */
async function choose(state: string, title: string) {
  fireEvent.press(screen.getAllByText(state)[0] as never);
  // Pressing the purchase puts the menu entries into the store. The action is called from there,
  // and its title is a text key, not the translated text.
  const { data } = appStore.utilsStore.chooserData;
  await act(async () => data.find((one) => one.title === title)?.onPress?.());
}

test('lets every user pause a recurring purchase, but lets only users who may trade resume it', async () => {
  const { userStore } = appStore;
  const setLevel = (level: AccountVerificationLevel) => act(() => userStore.setVerificationLevel(level));
  setLevel(AccountVerificationLevel.NotVerified);
  app.show(<RecurringHistory />);
  await screen.findAllByText('Running');
  const before = running();

  await choose('Running', 'recurring_history:stop');
  await waitFor(() => expect(running()).toBe(before - 1));
  await choose('Paused', 'recurring_history:activate');
  // The user may not resume, so an alert appears and the purchase stays paused.
  expect(app.alert).toHaveBeenCalledTimes(1);
  expect(running()).toBe(before - 1);

  // The liquidation-only level is already enough to resume.
  setLevel(AccountVerificationLevel.LiquidationOnly);
  await choose('Paused', 'recurring_history:activate');
  await waitFor(() => expect(running()).toBe(before));
});
