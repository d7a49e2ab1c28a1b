import NetInfo from '@react-native-community/netinfo';
import { waitFor } from '@testing-library/react-native';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { pause } from '../../../test/pause';
import { stake } from './stake';

const SOL = 3;
const app = openScreen({ as: 'olivia' });

const stakeSolana = () => stake(appStore, { productId: SOL, id: 3, amount: '2' });
const getPendingAmounts = () =>
  appStore.stakingStore.getStakingData(SOL).subscriptions.map((one) => one.pendingAmount);

test('shows why a stake was refused, and unblocks the screen', async () => {
  app.exchange.control.refuse('stakingStake', 'Not today');
  expect(await stakeSolana()).toBe('refused');
  await waitFor(() => expect(app.getAlerts()).toEqual(['Not today']));
  expect(appStore.utilsStore.isAppBlocked).toBe(false);
});

test('sends no stake while the phone is offline', async () => {
  jest.mocked(NetInfo.fetch).mockResolvedValueOnce({ isConnected: false } as never);
  expect(await stakeSolana()).toBe('refused');
  expect(app.getAlerts()).toEqual([expect.stringMatching('^No connection')]);
});

test("sends no stake if the access token can't be renewed, and doesn't block further stakes", async () => {
  app.exchange.control.refuse('authRefresh', 'Later', { status: 503 });
  RestApiService.setToken2('expired');
  expect(await stakeSolana()).toBe('refused');
  expect(app.getAlerts()).toEqual([expect.stringMatching('^Nothing was sent')]);
  expect(appStore.stakingStore.unsettledProducts).toEqual([]);
});

test('blocks further stakes of an asset after a lost response, until its stakes have loaded', async () => {
  const { control } = app.exchange;
  control.refuse('stakingStake', 'Bad gateway', { status: 502 });
  control.refuse('stakingGetPlans');
  expect(await stakeSolana()).toBe('lost');
  expect(app.getAlerts()).toEqual([expect.stringMatching('^Staking status unknown')]);

  control.restore('stakingStake');
  expect(await stakeSolana()).toBe('refused');
  expect(app.getAlerts()[1]).toMatch('still looking up');

  const { stakingStore } = appStore;
  await pause(100);
  expect(stakingStore.unsettledProducts).toEqual([SOL]); // the first attempt to load the stakes has failed by now
  control.restore();
  await waitFor(() => expect(stakingStore.unsettledProducts).toEqual([]));
  expect(await stakeSolana()).toBe('done');
  await waitFor(() => expect(getPendingAmounts()).toContain('2'));
});

test("doesn't show a new stake until the reduced balance has loaded, so that no coins are counted twice", async () => {
  const { control } = app.exchange;
  const before = getPendingAmounts();
  control.refuse('GetAccountPositions');
  expect(await stakeSolana()).toBe('done');
  await pause(100);
  expect(getPendingAmounts()).toEqual(before);
  control.restore();
  await waitFor(() => expect(getPendingAmounts()).not.toEqual(before));
});
