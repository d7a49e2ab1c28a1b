import NetInfo from '@react-native-community/netinfo';
import { waitFor } from '@testing-library/react-native';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { stake } from './stake';

const SOL = 3;
const app = openScreen({ as: 'olivia' });

const stakeSolana = () => stake(appStore, { productId: SOL, id: 3, amount: '2' });
const told = () => app.alert.mock.calls.map(([title, message]) => title || message);
const pending = () => appStore.stakingStore.getStakingData(SOL).subscriptions.map((one) => one.pendingAmount);

test('a refused stake says why, and can be sent again', async () => {
  app.exchange.control.refuse('stakingStake', 'Not today');
  expect(await stakeSolana()).toBe('refused');
  await waitFor(() => expect(told()).toEqual(['Not today']));
  expect(appStore.utilsStore.isAppBlocked).toBe(false);
});

test('nothing is sent while there is no network', async () => {
  jest.mocked(NetInfo.fetch).mockResolvedValueOnce({ isConnected: false } as never);
  expect(await stakeSolana()).toBe('refused');
  expect(told()).toEqual(['No connection']);
});

test('after a lost answer nothing more starts for the asset until its stakes have been read', async () => {
  const { control } = app.exchange;
  control.refuse('stakingStake', 'Bad gateway', { status: 502 });
  control.refuse('stakingGetPlans');
  expect(await stakeSolana()).toBe('lost');
  expect(told()).toEqual(['Staking status unknown']);

  control.restore('stakingStake');
  expect(await stakeSolana()).toBe('refused');
  expect(told()[1]).toMatch('still looking up');

  const { stakingStore } = appStore;
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(stakingStore.unsettledProducts).toEqual([SOL]); // the first reading has failed by now
  control.restore();
  await waitFor(() => expect(stakingStore.unsettledProducts).toEqual([]));
  expect(await stakeSolana()).toBe('done');
  await waitFor(() => expect(pending()).toContain('2'));
});

test('what was staked shows once the balance without it is known, so that it never counts twice', async () => {
  const { control } = app.exchange;
  const before = pending();
  control.refuse('GetAccountPositions');
  expect(await stakeSolana()).toBe('done');
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(pending()).toEqual(before);
  control.restore();
  await waitFor(() => expect(pending()).not.toEqual(before));
});
