import { act, waitFor } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { loadAccount } from '@/actions/account/load_account';
import { followOrders } from '@/actions/orders/follow_orders';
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
  followOrders(appStore);
  await act(async () => {
    await loadAccount(appStore);
    await appStore.stakingStore.updateStakingData(accountId);
  });
  release = followStakes(appStore);
});
afterAll(() => release());

/** Total balance after each render. Undefined if no total was shown. */
let renderedTotals: (number | undefined)[] = [];
const Total = observer(() => {
  const summary = useMarketSummary();
  const { exchangeRates } = appStore.utilsStore;
  const prices = useMemo(() => getUnitPrices(summary, exchangeRates), [summary, exchangeRates]);
  const total = useTotal(summary, prices);
  renderedTotals.push(total === undefined ? undefined : Number(total));
  return null;
});

const [ETH, SOL] = [2, 3];
const stakeSolana = () => stake(appStore, { productId: SOL, id: 3, amount: '2' });
const redeem = async (policyType: 'INSTANT' | 'NORMAL') => {
  const { stakingApi } = RestApiService;
  const { accountId } = appStore.userStore;
  const request = { subscriptionId: 1, accountId, amount: '0.2', policyType, isPartial: true };
  await requestStaking(appStore, ETH, () => unstake(stakingApi, request));
  app.exchange.control.endStakingQueue();
};
const redeemInstantly = () => redeem('INSTANT');
const redeemNormally = () => redeem('NORMAL');
const endCooldown = () => app.exchange.control.endStakingCooldown();

const delayStakes = () => app.exchange.control.delay('stakingGetSubscriptions', 1500);
const failStatistics = () => app.exchange.control.refuse('stakingGetStatistics');

type Step = () => unknown;
type Case = { transfer: Step; disrupt?: Step; prepare?: Step };

test.each<[what: string, when: string, Case]>([
  ['staking', 'loads at once', { transfer: stakeSolana }],
  ['staking', 'loads late', { transfer: stakeSolana, disrupt: delayStakes }],
  ['staking', 'fails to load', { transfer: stakeSolana, disrupt: failStatistics }],
  ['an instant redemption', 'loads late', { transfer: redeemInstantly, disrupt: delayStakes }],
  ['an instant redemption', 'fails to load', { transfer: redeemInstantly, disrupt: failStatistics }],
  [
    'a delayed redemption',
    'loads late',
    { transfer: endCooldown, disrupt: delayStakes, prepare: redeemNormally },
  ],
  [
    'a delayed redemption',
    'fails to load',
    { transfer: endCooldown, disrupt: failStatistics, prepare: redeemNormally },
  ],
])(
  'never shows a wrong account total after %s if the staking data %s',
  async (_what, _when, { transfer, disrupt, prepare }) => {
    const { control } = app.exchange;
    const { stakingStore } = appStore;
    const waitForTotal = () =>
      waitFor(() =>
        expect([typeof stakingStore.stakedValue, !!renderedTotals.at(-1)]).toEqual(['number', true]),
      );
    control.endStakingQueue();
    app.show(<Total />);
    await act(async () => void (await prepare?.()));
    await waitForTotal();

    const total = renderedTotals.at(-1) ?? 0;
    renderedTotals = [total];
    disrupt?.();
    await act(async () => void (await transfer()));
    if (disrupt) await waitFor(() => expect(renderedTotals).toContain(undefined), { timeout: 5000 });
    control.restore();
    await waitForTotal();
    // An instant redemption of staked assets forfeits their rewards. This lowers the total by a few dollars.
    const isExpected = (one = total) => Math.abs(one - total) < 30;
    expect(renderedTotals.filter((one) => !isExpected(one))).toEqual([]);
    expect(renderedTotals.includes(undefined)).toBe(!!disrupt);
  },
);
