/*
 * Runs the whole wallets page against a test exchange and checks how it reacts to events from
 * outside: a lost connection, favourites removed elsewhere, and a deposit made while the user is
 * on another tab. The tests share one app and its stores, so each of them unmounts its page at the
 * end, and the first also restores the connection it has dropped.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { toggleFavoriteProduct } from '@/actions/account/favorites';
import { loadAccount } from '@/actions/account/load_account';
import { MAIN_CONFIG } from '@/config/main_config';
import { remoteFlags } from '@/platform/remote_flags';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { amountText, CAD } from '@/utils/amount_text';
import { openScreen } from '../../../../test/open_screen';
import { Wallets } from './wallets';

const app = openScreen({ as: 'olivia' });

test('shows "No connection" while the app is disconnected', async () => {
  const { unmount } = app.show(<Wallets />);
  // Waits until the page shows account data, so that the sockets drop on a working page and not
  // during the first load.
  await screen.findByText('0.185');
  act(() => app.exchange.control.dropSockets());
  // The notice may take much longer to appear than the default wait of one second.
  await screen.findByText('No connection', {}, { timeout: 30_000 });
  await app.connect();
  expect(screen.queryByText('No connection')).not.toBeOnTheScreen();
  unmount();
});

test('shows all crypto-assets after the last favourite has been removed on another screen', async () => {
  // The favourites must be in the store before the page is shown, because the panel chooses its
  // first tab on the first render.
  await act(() => loadAccount(appStore));
  const { unmount } = app.show(<Wallets />);
  screen.getByRole('tab', { name: 'Favourites', selected: true });
  // Calls the action directly and not through the page, as another screen would.
  await act(async () => {
    const favorites = appStore.userStore.userData?.favoriteProducts ?? [];
    await Promise.all(favorites.map((productId) => toggleFavoriteProduct(appStore, productId)));
  });
  screen.getByRole('tab', { name: 'Crypto', selected: true });
  // A selected tab alone doesn't prove that its cards are shown, so the empty notice must be
  // absent too.
  expect(screen.queryByText('No search results.')).toBeNull();
  unmount();
});

test('shows the new total of deposits when the user returns to the wallets tab, without loading the charts again', async () => {
  const { portfolioApi } = RestApiService;
  jest.spyOn(remoteFlags, 'isOn').mockReturnValue(true); // enables the charts
  const requestChart = jest.spyOn(portfolioApi, 'portfolioGetPerformance');
  // Collects the page's navigation listeners, so that the test can fire "blur" and "focus" itself.
  // The returned function removes nothing, so a listener stays in the list even after the page
  // unsubscribes.
  const listeners: [event: string, listener: () => void][] = [];
  jest.spyOn(app.navigation, 'addListener').mockImplementation(((event: string, listener: () => void) => {
    listeners.push([event, listener]);
    return () => undefined;
  }) as never);
  const emit = (event: string) =>
    act(() => {
      for (const [name, listener] of listeners) if (name === event) listener();
    });
  // Asks the API each time, so the expected text includes the deposit when this is called again
  // after it.
  const getTotalInvested = async () => {
    const reply = await portfolioApi.portfolioGetInfo(appStore.userStore.accountId, MAIN_CONFIG.BASE_FIAT_ID);
    return amountText(reply?.data.totalInvested, CAD, { prefix: '$', isBare: true });
  };

  const { unmount } = app.show(<Wallets />);
  await screen.findByText(await getTotalInvested());
  // All six requests must have started before the deposit. A late one would otherwise look like a
  // reload after the return.
  await waitFor(() => expect(requestChart).toHaveBeenCalledTimes(6)); // one request for each time range
  app.exchange.control.deposit('olivia', 'CAD', 1000);
  // Leaving comes before returning, the order in which a real tab change sends these events.
  emit('blur');
  emit('focus');
  await screen.findByText(await getTotalInvested());
  // Still six: the return has refreshed the total but requested no chart.
  expect(requestChart).toHaveBeenCalledTimes(6);
  unmount();
});
