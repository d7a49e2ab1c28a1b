import { act, screen, waitFor } from '@testing-library/react-native';
import { toggleFavoriteProduct } from '@/actions/account/favorites';
import { loadAccount } from '@/actions/account/load_account';
import { MAIN_CONFIG } from '@/config/main_config';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { amountText, CAD } from '@/utils/amount_text';
import { openScreen } from '../../../../test/open_screen';
import { ValueHistory } from './value_history';
import { Wallets } from './wallets';

const app = openScreen({ as: 'olivia' });

test('shows "No connection" while the app is disconnected', async () => {
  const { unmount } = app.show(<Wallets />);
  await screen.findByText('0.185');
  act(() => app.exchange.control.dropSockets());
  await screen.findByText('No connection', {}, { timeout: 30_000 });
  await app.connect();
  expect(screen.queryByText('No connection')).not.toBeOnTheScreen();
  unmount();
});

test('shows all crypto-assets after the last favourite has been removed on another screen', async () => {
  await act(() => loadAccount(appStore));
  const { unmount } = app.show(<Wallets />);
  screen.getByRole('tab', { name: 'Favourites', selected: true });
  await act(async () => {
    const favorites = appStore.userStore.userData?.favoriteProducts ?? [];
    await Promise.all(favorites.map((productId) => toggleFavoriteProduct(appStore, productId)));
  });
  screen.getByRole('tab', { name: 'Crypto', selected: true });
  expect(screen.queryByText('No search results.')).toBeNull();
  unmount();
});

describe('when the user returns to the wallets tab', () => {
  const { portfolioApi } = RestApiService;
  let listeners: [event: string, listener: () => void][];
  const emit = (event: string) =>
    act(() => {
      for (const [name, listener] of listeners) if (name === event) listener();
    });
  const returnToTab = () => {
    emit('blur');
    emit('focus');
  };
  beforeEach(() => {
    listeners = [];
    jest.spyOn(app.navigation, 'addListener').mockImplementation(((event: string, listener: () => void) => {
      listeners.push([event, listener]);
      return () => undefined;
    }) as never);
  });

  test('shows the new total of deposits', async () => {
    const getTotalInvested = async () => {
      const reply = await portfolioApi.portfolioGetInfo(
        appStore.userStore.accountId,
        MAIN_CONFIG.BASE_FIAT_ID,
      );
      return amountText(reply?.data.totalInvested, CAD, { prefix: '$', isBare: true });
    };
    const { unmount } = app.show(<Wallets />);
    await screen.findByText(await getTotalInvested());
    app.exchange.control.deposit('olivia', 'CAD', 1000);
    returnToTab();
    await screen.findByText(await getTotalInvested());
    unmount();
  });

  test('shows a chart that includes the latest deposit, even if an earlier request for the chart ends later', async () => {
    const fetchChart = portfolioApi.portfolioGetPerformance.bind(portfolioApi);
    let deliver = () => {};
    const isLate = new Promise<void>((done) => {
      deliver = done;
    });
    const request = jest
      .spyOn(portfolioApi, 'portfolioGetPerformance')
      .mockImplementationOnce(async (...call) => {
        const reply = await fetchChart(...call);
        await isLate;
        return reply;
      });
    const getLatestValue = () => appStore.userStore.portfolioChartData[0]?.at(-1)?.[1] ?? 0;

    const { unmount } = app.show(<ValueHistory isEnabled />);
    await act(() => new Promise((done) => setTimeout(done, 300))); // wait until the exchange has replied
    app.exchange.control.deposit('olivia', 'CAD', 1_000_000);
    returnToTab();
    await waitFor(() => expect(getLatestValue()).toBeGreaterThan(1_000_000));
    deliver();
    await waitFor(() => expect(request).toHaveBeenCalledTimes(12)); // the chart has six time ranges and was loaded twice
    await act(() => new Promise((done) => setTimeout(done, 300)));
    expect(getLatestValue()).toBeGreaterThan(1_000_000);
    unmount();
  });
});
