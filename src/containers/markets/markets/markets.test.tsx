import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { toggleFavorite } from '@/actions/account/favorites';
import { loadAccount, loadMarkets } from '@/actions/account/load_account';
import { QOVA_CONFIG } from '@/config/qova_config';
import { useAccount } from '@/listeners/session/use_account';
import { RestApiService } from '@/services/rest_api_service';
import { TradingManager } from '@/services/trading_manager';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { AccountVerificationLevel } from '@/stores/scopes';
import { openScreen } from '../../../../test/open_screen';
import { pause } from '../../../../test/pause';
import { Markets } from './markets';

const { NotVerified, Verified } = AccountVerificationLevel;

const app = openScreen({ as: 'olivia' });

const AccountLoader = observer(() => {
  useAccount();
  return null;
});

test('loads the user and keeps the balances up to date even if the market list fails to load', async () => {
  const { marketStore, userStore } = appStore;
  const { accountId } = userStore;
  app.exchange.control.refuse('marketsGetMarketsForMobileApp');
  userStore.clearUser();
  userStore.clearAccount();
  app.show(<AccountLoader />);
  await waitFor(() => expect(userStore.userData?.firstName).toBe('Olivia'));
  await waitFor(() => expect(userStore.accountPositions).not.toEqual([]));
  expect(marketStore.marketsMobile).toEqual([]);

  const balances = userStore.accountPositions;
  const order = { InstrumentId: 1, Side: 0, OrderType: 1, TimeInForce: 1, Quantity: '0.01' };
  await WebSocketManager.request('SendOrder', { OMSId: 1, AccountId: accountId, ...order });
  await waitFor(() => expect(userStore.accountPositions).not.toEqual(balances));

  app.exchange.control.restore();
  await waitFor(() => expect(marketStore.chartData.get(1)?.length).toBeGreaterThan(1));
});

test('shows the reason and a "Try again" button if the market list fails to load', async () => {
  app.exchange.control.refuse('marketsGetMarketsForMobileApp', 'Busy');
  act(() => appStore.marketStore.setMarketsMobile([]));
  const { unmount } = app.show(<Markets />);
  void loadAccount(appStore);
  await screen.findByText('Busy');
  app.exchange.control.restore();
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect((await screen.findAllByText(/BTC/)).length).toBeGreaterThan(0);
  unmount();
});

test('hides the "Favourites" heading until the market list has loaded', async () => {
  const { marketStore } = appStore;
  act(() => marketStore.setMarketsMobile([]));
  const { unmount } = app.show(<Markets />);
  await pause(500); // the screen delays the market list by 400 ms
  expect(screen.queryByText('Favourites')).not.toBeOnTheScreen();
  await act(() => loadAccount(appStore));
  await screen.findByText('Favourites');
  unmount();
});

test('lists the favourite markets first even if the user record arrives after the market list', async () => {
  const { marketStore, userStore } = appStore;
  const getFirstMarkets = () => marketStore.marketsMobile.slice(0, 2).map(({ instrumentId }) => instrumentId);
  userStore.clearUser();
  await loadMarkets(appStore);
  expect(getFirstMarkets()).toEqual([1, 2]);
  await userStore.loadUserData();
  expect(getFirstMarkets()).toEqual([1, 3]);
});

test("keeps the price charts of the last week when the engine's prices arrive", async () => {
  const { marketStore } = appStore;
  await loadMarkets(appStore);
  const records = await WebSocketManager.request('GetLevel1Summary', { OMSId: 1 });
  marketStore.setMarketsMobile(
    TradingManager.getMarketsFromSummary(records, QOVA_CONFIG.getInstruments(), [], false),
  );
  expect(marketStore.marketsMobile[0]?.weeklyChartData?.length).toBeGreaterThan(1);
});

describe('adding and removing favourite markets', () => {
  const getFavorites = () =>
    appStore.marketStore.marketsMobile.flatMap((row) => (row.isFavorite ? [row.instrumentId] : []));
  const toggle = (instrumentId: number) => {
    const row = appStore.marketStore.marketsMobile.find((one) => one.instrumentId === instrumentId);
    return row && toggleFavorite(appStore, row);
  };
  const fetchSavedFavorites = async () =>
    (await RestApiService.userApi.userGetUserAndVerificationTicket())?.data?.favoriteInstruments;
  const getBannerKey = () => appStore.utilsStore.topNotification?.messageKey;
  beforeEach(async () => {
    await loadAccount(appStore);
    appStore.utilsStore.setTopNotification(null);
  });

  test('adds a favourite market at once without a loader, and removes it if the back end refuses', async () => {
    expect(getFavorites()).toEqual([1, 3]);
    app.exchange.control.refuse('userUpdateUserInfo');
    const refused = toggle(4);
    expect(getFavorites()).toEqual([1, 4, 3]);
    expect(appStore.utilsStore).toMatchObject({ isLoaderVisible: false, isAppBlocked: false });
    await refused;
    expect(getFavorites()).toEqual([1, 3]);
    expect(getBannerKey()).toBe('markets:favourites_not_saved');
  });

  test('saves the correct favourite markets after several quick taps', async () => {
    app.exchange.control.delay('userUpdateUserInfo', 100);
    await Promise.all([toggle(4), toggle(1), toggle(4), toggle(2)]);
    expect(getFavorites().sort()).toEqual([2, 3]);
    expect((await fetchSavedFavorites())?.sort()).toEqual([2, 3]);
    await Promise.all([toggle(2), toggle(1)]);
    expect((await fetchSavedFavorites())?.sort()).toEqual([1, 3]);
  });

  test('shows an error after a lost response only if the back end has not saved the favourite market', async () => {
    const { userApi } = RestApiService;
    const send = userApi.userUpdateUserInfo.bind(userApi);
    const lost = jest.spyOn(userApi, 'userUpdateUserInfo').mockImplementation(async (...sent) => {
      await send(...sent);
      throw new Error('timeout');
    });
    await toggle(4);
    expect([getBannerKey(), getFavorites()]).toEqual([undefined, [1, 4, 3]]);
    lost.mockRejectedValue(new Error('timeout'));
    await toggle(4);
    expect([getBannerKey(), getFavorites()]).toEqual(['markets:favourites_not_saved', [1, 4, 3]]);
    lost.mockRestore();
    await toggle(4);
  });
});

test('reloads the verification level after reconnecting to the engine', async () => {
  const { authStore, userStore } = appStore;
  app.show(<AccountLoader />);
  await waitFor(() => expect(userStore.verificationLevel).toBe(Verified));

  app.exchange.control.dropSockets();
  await waitFor(() => expect(authStore.isSocketSessionConnected).toBe(false));
  act(() => userStore.setVerificationLevel(NotVerified));
  await app.connect();
  await waitFor(() => expect(userStore.verificationLevel).toBe(Verified));
});

test('clears the verification level when the user switches accounts', async () => {
  const { userStore } = appStore;
  app.show(<AccountLoader />);
  await waitFor(() => expect(userStore.verificationLevel).toBe(Verified));

  act(() => userStore.setAccountId(userStore.accountId + 1));
  expect(userStore.verificationLevel).toBeUndefined();
});
