import { act, waitFor } from '@testing-library/react-native';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { pause } from '../../../test/pause';
import { followOrders } from '../orders/follow_orders';
import { fetchAccounts, switchAccount } from './accounts';
import { loadAccount } from './load_account';

const app = openScreen({ as: 'grace' });

const litecoins = () =>
  appStore.userStore.accountPositions.find(({ ProductSymbol }) => ProductSymbol === 'LTC')?.Amount;
const hasLitecoins = (amount: number) => waitFor(() => expect(litecoins()).toBe(amount));

test('switches accounts at once, and ignores late replies and events of the previous account', async () => {
  const { exchange } = app;
  const { authStore, userStore, tradingStore, utilsStore } = appStore;
  const permissions = ['Trading'];
  const other = { userName: 'noah', auth: 'PASSWORD', userId: 102 } as const;
  authStore.setUsers([{ userName: 'Grace', auth: 'BIOMETRIC', userId: 107, permissions }, other]);
  followOrders(appStore);
  await loadAccount(appStore);
  await hasLitecoins(0);

  const [own, company] = await fetchAccounts(appStore);
  expect([own, company]).toMatchObject([{ AccountName: 'grace' }, { AccountName: 'Bergeron Holdings' }]);
  if (!company) return;

  // The reply for the first account arrives after the switch to the second.
  const held = exchange.control.hold('GetAccountPositions');
  userStore.getAccountPosition(userStore.accountId);
  const sendReply = await held;
  act(() => switchAccount(appStore, company));
  expect(userStore).toMatchObject({ accountId: company.AccountId, accountPositions: [] });
  expect(tradingStore.openOrders).toEqual([]);
  expect(authStore.users).toEqual([
    other,
    { userName: 'Grace', auth: 'BIOMETRIC', userId: 107, permissions, defaultAccountId: company.AccountId },
  ]);

  await hasLitecoins(80);
  sendReply();
  await loadAccount(appStore);
  await waitFor(() => expect(tradingStore.openOrders).toHaveLength(1));
  exchange.control.fillOrder('grace');
  await pause(300);
  expect(litecoins()).toBe(80);
  expect(tradingStore.openOrders).toHaveLength(1);
  expect(utilsStore.topNotification).toBeNull();

  exchange.control.fillOrder('Bergeron Holdings');
  await hasLitecoins(68);
  expect(tradingStore.openOrders).toEqual([]);
  await waitFor(() => expect(utilsStore.topNotification).not.toBeNull());
});

test("rejects instead of returning an incomplete list if one of the user's accounts can't be loaded", async () => {
  app.exchange.control.refuse('GetAccountInfo', 'Not now');
  await expect(fetchAccounts(appStore)).rejects.toMatchObject({ msg: 'Not now' });
});
