import { act, screen, waitFor } from '@testing-library/react-native';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { toggleFavorite } from '@/actions/account/favorites';
import { loadAccount } from '@/actions/account/load_account';
import { useAccount } from '@/listeners/session/use_account';
import { RestApiService } from '@/services/rest_api_service';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { AccountVerificationLevel } from '@/stores/scopes';
import { openScreen } from '../../../../test/open_screen';
import { Markets } from './markets';

const { NotVerified, Verified } = AccountVerificationLevel;

const app = openScreen({ as: 'olivia' });

const changed = (value: () => unknown) =>
  new Promise<void>((done) => {
    const release = reaction(value, () => {
      release();
      done();
    });
  });

test('a market list that fails keeps neither the person nor their balances from being followed', async () => {
  const { marketStore, userStore } = appStore;
  const { accountId } = userStore;
  app.exchange.control.refuse('marketsGetMarketsForMobileApp');
  userStore.clearUser();
  userStore.clearAccount();
  const known = Promise.all([changed(() => userStore.userData), changed(() => userStore.accountPositions)]);
  userStore.getAccountPosition(accountId);
  const loaded = loadAccount(appStore);
  await known;
  expect(marketStore.marketsMobile).toEqual([]);
  expect(userStore.userData?.firstName).toBe('Olivia');

  const traded = changed(() => userStore.accountPositions);
  const order = { InstrumentId: 1, Side: 0, OrderType: 1, TimeInForce: 1, Quantity: '0.01' };
  await WebSocketManager.request('SendOrder', { OMSId: 1, AccountId: accountId, ...order });
  await traded;

  app.exchange.control.restore();
  await loaded;
  expect(marketStore.chartData.get(1)?.length).toBeGreaterThan(1);
});

test('no heading stands above an empty page while a slow back end is waited for', async () => {
  const { marketStore } = appStore;
  act(() => marketStore.setMarketsMobile([]));
  const { unmount } = app.show(<Markets />);
  await act(() => new Promise((done) => setTimeout(done, 500))); // until the list may be drawn
  expect(screen.queryByText('Favourites')).not.toBeOnTheScreen();
  await act(() => loadAccount(appStore));
  await screen.findByText('Favourites');
  unmount();
});

test('the engine is asked to tell of the account before the back end answers, and until it agrees', async () => {
  const request = jest.spyOn(WebSocketManager, 'request').mockClear();
  const asked = () => request.mock.calls.filter(([method]) => method === 'SubscribeAccountEvents').length;
  app.exchange.control.refuse('SubscribeAccountEvents');
  const loaded = loadAccount(appStore);
  expect(asked()).toBe(1);
  await loaded;
  app.exchange.control.restore();
  await waitFor(() => expect(asked()).toBe(2), { timeout: 30_000 });
});

describe('a favourite', () => {
  const shown = () =>
    appStore.marketStore.marketsMobile.flatMap((row) => (row.isFavorite ? [row.instrumentId] : []));
  const toggle = (instrumentId: number) => {
    const row = appStore.marketStore.marketsMobile.find((one) => one.instrumentId === instrumentId);
    return row && toggleFavorite(appStore, row);
  };
  const saved = async () =>
    (await RestApiService.userApi.userGetUserAndVerificationTicket())?.data?.favoriteInstruments;
  const banner = () => appStore.utilsStore.topNotification?.messageKey;
  beforeEach(async () => {
    await loadAccount(appStore);
    appStore.utilsStore.setTopNotification(null);
  });

  test('moves to the top at the tap, covers nothing, and goes back when it is refused', async () => {
    expect(shown()).toEqual([1, 3]);
    app.exchange.control.refuse('userUpdateUserInfo');
    const refused = toggle(4);
    expect(shown()).toEqual([1, 4, 3]);
    expect(appStore.utilsStore).toMatchObject({ isLoaderVisible: false, isAppBlocked: false });
    await refused;
    expect(shown()).toEqual([1, 3]);
    expect(banner()).toBe('markets:favourites_not_saved');
  });

  test('is as the last of several taps leaves it', async () => {
    app.exchange.control.delay('userUpdateUserInfo', 100);
    await Promise.all([toggle(4), toggle(1), toggle(4), toggle(2)]);
    expect(shown().sort()).toEqual([2, 3]);
    expect((await saved())?.sort()).toEqual([2, 3]);
    await Promise.all([toggle(2), toggle(1)]);
    expect((await saved())?.sort()).toEqual([1, 3]);
  });

  test('is looked up when the answer is lost, before anything is said', async () => {
    const { userApi } = RestApiService;
    const send = userApi.userUpdateUserInfo.bind(userApi);
    const lost = jest.spyOn(userApi, 'userUpdateUserInfo').mockImplementation(async (...sent) => {
      await send(...sent);
      throw new Error('timeout');
    });
    await toggle(4);
    expect([banner(), shown()]).toEqual([undefined, [1, 4, 3]]);
    lost.mockRejectedValue(new Error('timeout'));
    await toggle(4);
    expect([banner(), shown()]).toEqual(['markets:favourites_not_saved', [1, 4, 3]]);
    lost.mockRestore();
    await toggle(4);
  });
});

test('each account and each engine session has its level read anew', async () => {
  const { authStore, userStore } = appStore;
  const { accountId } = userStore;
  const Started = observer(() => {
    useAccount();
    return null;
  });
  app.show(<Started />);
  await waitFor(() => expect(userStore.verificationLevel).toBe(Verified));

  app.exchange.control.dropSockets();
  await waitFor(() => expect(authStore.isSocketSessionConnected).toBe(false));
  act(() => userStore.setVerificationLevel(NotVerified));
  await app.connect();
  await waitFor(() => expect(userStore.verificationLevel).toBe(Verified));

  act(() => userStore.setAccountId(accountId + 1));
  expect(userStore.verificationLevel).toBeUndefined();
});
