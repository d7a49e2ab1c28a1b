import { act, screen, waitFor } from '@testing-library/react-native';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { SwitchAccounts } from './switch_accounts';

const app = openScreen({ as: 'grace' });

test("lists the user's trading accounts", async () => {
  app.show(<SwitchAccounts />);
  await screen.findByRole('radio', { name: 'Bergeron Holdings' });
});

test('leaves the page if the user cancels while the accounts are loading', async () => {
  app.exchange.control.silence('GetUserAccounts');
  app.show(<SwitchAccounts />);
  await waitFor(() => expect(appStore.utilsStore.isAppBlocked).toBe(true));
  await act(async () => appStore.utilsStore.cancelLoaders());
  expect(app.navigation.goBack).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(/can’t be reached/)).toBeNull();
});
