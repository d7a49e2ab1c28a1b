import { act, waitFor } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { openScreen } from '../../../../test/open_screen';

const load = async () => ({
  ...(await import('./use_total')),
  ...(await import('./use_market_summary')),
  ...(await import('@/services/trading/unit_prices')),
  ...(await import('@/actions/account/load_account')),
  ...(await import('@/actions/staking/follow_stakes')),
  ...(await import('@/actions/staking/request_staking')),
  ...(await import('@/actions/staking/stake')),
  ...(await import('@/actions/staking/unstake')),
});
const app = openScreen(load, { as: 'olivia' });
let release = () => {};

beforeAll(async () => {
  const { appStore } = app;
  const { accountId } = appStore.userStore;
  await act(async () => {
    await app.loadAccount(appStore, accountId);
    await appStore.stakingStore.updateStakingData(accountId);
  });
  release = app.followStakes(appStore);
});
afterAll(() => release());

/** Every total that was drawn. */
let drawn: (number | undefined)[] = [];
const Total = observer(() => {
  const summary = app.useMarketSummary();
  const { exchangeRates } = app.appStore.utilsStore;
  const prices = useMemo(() => app.getUnitPrices(summary, exchangeRates), [summary, exchangeRates]);
  const total = app.useTotal(summary, prices);
  drawn.push(total === undefined ? undefined : Number(total));
  return null;
});

const [ETH, SOL] = [2, 3];
const stake = () => app.stake(app.appStore, { productId: SOL, id: 3, amount: '2' });
const takeOut = async (policyType: 'INSTANT' | 'NORMAL') => {
  const { stakingApi } = app.RestApiService;
  const { accountId } = app.appStore.userStore;
  const part = { subscriptionId: 1, accountId, amount: '0.2', policyType, isPartial: true };
  await app.requestStaking(app.appStore, ETH, () => app.unstake(stakingApi, part));
  app.exchange.control.endStakingQueue();
};
const atOnce = () => takeOut('INSTANT');
const afterDays = () => takeOut('NORMAL');
const endCooldown = () => app.exchange.control.endStakingCooldown();

const late = () => app.exchange.control.delay('stakingGetSubscriptions', 1500);
const refused = () => app.exchange.control.refuse('stakingGetStatistics');

type Step = () => unknown;
type Case = { move: Step; reading?: Step; before?: Step };

test.each<[what: string, when: string, Case]>([
  ['a stake', 'at once', { move: stake }],
  ['a stake', 'late', { move: stake, reading: late }],
  ['a stake', 'in the end', { move: stake, reading: refused }],
  ['an instant release', 'late', { move: atOnce, reading: late }],
  ['an instant release', 'in the end', { move: atOnce, reading: refused }],
  ['a delayed release', 'late', { move: endCooldown, reading: late, before: afterDays }],
  ['a delayed release', 'in the end', { move: endCooldown, reading: refused, before: afterDays }],
])('the total through %s that is read %s', async (_what, _when, { move, reading, before }) => {
  const { control } = app.exchange;
  const { stakingStore } = app.appStore;
  const isKnown = () => waitFor(() => expect([stakingStore.isInStep, !!drawn.at(-1)]).toEqual([true, true]));
  control.endStakingQueue();
  app.show(<Total />);
  await act(async () => void (await before?.()));
  await isKnown();

  const total = drawn.at(-1) ?? 0;
  drawn = [total];
  reading?.();
  await act(async () => void (await move()));
  if (reading) await waitFor(() => expect(drawn).toContain(undefined), { timeout: 5000 });
  control.restore();
  await isKnown();
  const isRight = (one = total) => Math.abs(one - total) < 30; // what leaves at once loses its rewards
  expect(drawn.filter((one) => !isRight(one))).toEqual([]);
  expect(drawn.includes(undefined)).toBe(!!reading);
});
