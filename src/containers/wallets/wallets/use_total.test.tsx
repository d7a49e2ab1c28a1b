import { act, waitFor } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { loadAccount } from '@/actions/account/load_account';
import { followStakes } from '@/actions/staking/follow_stakes';
import { requestStaking } from '@/actions/staking/request_staking';
import { stake } from '@/actions/staking/stake';
import { unstake } from '@/actions/staking/unstake';
import { RestApiService } from '@/services/rest_api_service';
import { getUnitPrices } from '@/services/trading/unit_prices';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { useMarketSummary } from './use_market_summary';
import { useTotal } from './use_total';

const app = openScreen({ as: 'olivia' });
let release = () => {};

beforeAll(async () => {
  const { accountId } = appStore.userStore;
  await act(async () => {
    await loadAccount(appStore);
    await appStore.stakingStore.updateStakingData(accountId);
  });
  release = followStakes(appStore);
});
afterAll(() => release());

/** Every total that was drawn. */
let drawn: (number | undefined)[] = [];
const Total = observer(() => {
  const summary = useMarketSummary();
  const { exchangeRates } = appStore.utilsStore;
  const prices = useMemo(() => getUnitPrices(summary, exchangeRates), [summary, exchangeRates]);
  const total = useTotal(summary, prices);
  drawn.push(total === undefined ? undefined : Number(total));
  return null;
});

const [ETH, SOL] = [2, 3];
const stakeSolana = () => stake(appStore, { productId: SOL, id: 3, amount: '2' });
const takeOut = async (policyType: 'INSTANT' | 'NORMAL') => {
  const { stakingApi } = RestApiService;
  const { accountId } = appStore.userStore;
  const part = { subscriptionId: 1, accountId, amount: '0.2', policyType, isPartial: true };
  await requestStaking(appStore, ETH, () => unstake(stakingApi, part));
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
  ['a stake', 'at once', { move: stakeSolana }],
  ['a stake', 'late', { move: stakeSolana, reading: late }],
  ['a stake', 'in the end', { move: stakeSolana, reading: refused }],
  ['an instant release', 'late', { move: atOnce, reading: late }],
  ['an instant release', 'in the end', { move: atOnce, reading: refused }],
  ['a delayed release', 'late', { move: endCooldown, reading: late, before: afterDays }],
  ['a delayed release', 'in the end', { move: endCooldown, reading: refused, before: afterDays }],
])('the total through %s that is read %s', async (_what, _when, { move, reading, before }) => {
  const { control } = app.exchange;
  const { stakingStore } = appStore;
  const isKnown = () =>
    waitFor(() => expect([stakingStore.isConsistent, !!drawn.at(-1)]).toEqual([true, true]));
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
