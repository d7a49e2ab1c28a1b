import { act, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../../test/open_screen';

const app = openScreen(() => import('./switch_accounts'), { as: 'grace' });

test('both accounts are offered, and who doesn’t wait for them leaves the page', async () => {
  const { control } = app.exchange;
  const { unmount } = app.show(<app.SwitchAccounts />);
  await screen.findByRole('radio', { name: 'Bergeron Holdings' });
  unmount();

  control.silence('GetUserAccounts');
  app.show(<app.SwitchAccounts />);
  await waitFor(() => expect(app.appStore.utilsStore.isAppBlocked).toBe(true));
  await act(async () => app.appStore.utilsStore.leaveCovers());
  expect(app.navigation.goBack).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(/can’t be reached/)).toBeNull();
});
