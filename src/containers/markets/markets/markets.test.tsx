import { act, waitFor } from '@testing-library/react-native';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { AccountVerificationLevel } from '@/stores/scopes';
import { openScreen } from '../../../../test/open_screen';

const { NotVerified, Verified } = AccountVerificationLevel;

const app = openScreen(
  async () => ({
    ...(await import('@/actions/account/favorites')),
    ...(await import('@/actions/account/load_account')),
    ...(await import('@/listeners/session/use_account')),
  }),
  { as: 'olivia' },
);

const changed = (value: () => unknown) =>
  new Promise<void>((done) => {
    const release = reaction(value, () => {
      release();
      done();
    });
  });

test('a market list that fails keeps neither the person nor their balances from being followed', async () => {
  const { marketStore, userStore } = app.appStore;
  const { accountId } = userStore;
  app.exchange.control.refuse('marketsGetMarketsForMobileApp');
  const known = Promise.all([changed(() => userStore.userData), changed(() => userStore.accountPositions)]);
  userStore.getAccountPosition(accountId);
  await app.loadAccount(app.appStore, accountId);
  await known;
  expect(marketStore.marketsMobile).toEqual([]);
  expect(userStore.userData?.firstName).toBe('Olivia');

  const traded = changed(() => userStore.accountPositions);
  const order = { InstrumentId: 1, Side: 0, OrderType: 1, TimeInForce: 1, Quantity: '0.01' };
  await app.WebSocketManager.request('SendOrder', { OMSId: 1, AccountId: accountId, ...order });
  await traded;
});

test('a favourite moves to the top once the back end has it, and not before', async () => {
  const { marketStore, userStore, utilsStore } = app.appStore;
  await app.loadAccount(app.appStore, userStore.accountId);
  const favorites = () =>
    marketStore.marketsMobile.filter((row) => row.isFavorite).map((row) => row.instrumentId);
  const toggle = async (instrumentId: number) => {
    const row = marketStore.marketsMobile.find((market) => market.instrumentId === instrumentId);
    if (row) await app.toggleFavorite(app.appStore, row);
    expect(utilsStore.isLoaderVisible).toBe(false);
    return favorites();
  };
  expect(favorites()).toEqual([1, 3]);

  app.exchange.control.refuse('userUpdateUserInfo');
  expect(await toggle(4)).toEqual([1, 3]);
  expect(userStore.userData?.favoriteInstruments).toEqual([1, 3]);
  expect(utilsStore.topNotification?.messageKey).toBe('markets:favourites_not_saved');

  app.exchange.control.restore();
  expect(await toggle(4)).toEqual([1, 4, 3]);
  expect(marketStore.marketsMobile.slice(0, 3).every((row) => row.isFavorite)).toBe(true);
  expect(await toggle(1)).toEqual([4, 3]);
});

test('each account and each engine session has its level read anew', async () => {
  const { authStore, userStore } = app.appStore;
  const { accountId } = userStore;
  const Started = observer(() => {
    app.useAccount();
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
  expect(userStore.verificationLevel).toBe(NotVerified);
});
