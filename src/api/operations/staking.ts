/*
 * Describes the staking calls: plans, subscriptions and their rewards, statistics and charts, and
 * the actions that stake, deposit, unstake and redeem. Calls on one subscription carry its id in
 * the path, and the account goes in the query. Only the list of plans and the open pool
 * notification do without an `accountId`. Reads are GET and actions are POST, and a body, where
 * there is one, is optional. The API exports at the bottom are all built from this one table.
 */
import type { StakingChartIntervalType, StakingRedemptionPolicyType } from '../enums/staking';
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type {
  PartialUnstakeRequest,
  RedeemRequest,
  StakeRequest,
  StakingPerformancePoint,
  StakingPlanRecord,
  StakingQueueStateRecord,
  StakingRedemptionPolicyInfoRecord,
  StakingStatisticsRecord,
  StakingSubscriptionRecord,
  StakingTransactionGroup,
} from '../records/staking';
import { op, optionalBody, optionalQuery, path, query } from './operation';

/**
 * Watch the argument order, since ids and accounts are both numbers and a swap still compiles.
 * Most calls on a subscription take `id` first, but stakingPartialUnstake takes `accountId` first:
 * arguments 7 and 42 describe a POST to /user/staking/subscriptions/42/partial-unstake with
 * accountId=7. Where an optional `baseFiatId` precedes the body, as in stakingStake, a caller who
 * omits it must pass `undefined` to reach the body. Unlike the ticket and report lists,
 * stakingGetTransactions takes `from` and `to` as strings only and sets no date format.
 */
export const stakingOperations = {
  stakingCancelSubscription: op<[id: number, accountId: number]>(
    'POST',
    '/user/staking/subscriptions/{id}/cancel',
    path('id'),
    query('accountId'),
  ),
  stakingDepositFunds: op<[id: number, accountId: number, body?: { amount: number }]>(
    'POST',
    '/user/staking/subscriptions/{id}/deposit',
    path('id'),
    query('accountId'),
    optionalBody,
  ),
  stakingGetAccountInfo: op<[accountId: number, baseFiatId?: number]>(
    'GET',
    '/user/staking/info',
    query('accountId'),
    optionalQuery('baseFiatId'),
  ),
  stakingGetAllRewards: op<
    [page: number, size: number, accountId: number, productId: number, baseFiatId?: number]
  >(
    'GET',
    '/user/staking/rewards',
    query('page'),
    query('size'),
    query('accountId'),
    query('productId'),
    optionalQuery('baseFiatId'),
  ),
  stakingGetPerformance: op<
    [
      accountId: number,
      interval: StakingChartIntervalType,
      baseFiatId: number,
      productIds?: string | number[],
    ],
    StakingPerformancePoint[]
  >(
    'GET',
    '/user/staking/performance',
    query('accountId'),
    query('interval'),
    query('baseFiatId'),
    optionalQuery('productIds'),
  ),
  stakingGetPlans: op<[], StakingPlanRecord[]>('GET', '/user/staking/plans'),
  stakingGetRedemptionPolicyInfo: op<
    [id: number, policyType: StakingRedemptionPolicyType, accountId: number, unstakeAmount?: string | number],
    StakingRedemptionPolicyInfoRecord
  >(
    'GET',
    '/user/staking/subscriptions/{id}/redemption-policies/{policyType}/info',
    path('id'),
    path('policyType'),
    query('accountId'),
    optionalQuery('unstakeAmount'),
  ),
  stakingGetStatistics: op<[accountId: number, baseFiatId?: number], StakingStatisticsRecord[]>(
    'GET',
    '/user/staking/statistics',
    query('accountId'),
    optionalQuery('baseFiatId'),
  ),
  stakingGetSubscriptionDeposits: op<[id: number, page: number, size: number, accountId: number]>(
    'GET',
    '/user/staking/subscriptions/{id}/deposits',
    path('id'),
    query('page'),
    query('size'),
    query('accountId'),
  ),
  stakingGetSubscriptionPartialUnstakeTickets: op<
    [id: number, page: number, size: number, accountId: number, baseFiatId?: number]
  >(
    'GET',
    '/user/staking/subscriptions/{id}/partial-unstake-tickets',
    path('id'),
    query('page'),
    query('size'),
    query('accountId'),
    optionalQuery('baseFiatId'),
  ),
  stakingGetSubscriptionRewards: op<
    [id: number, page: number, size: number, accountId: number, baseFiatId?: number]
  >(
    'GET',
    '/user/staking/subscriptions/{id}/rewards',
    path('id'),
    query('page'),
    query('size'),
    query('accountId'),
    optionalQuery('baseFiatId'),
  ),
  stakingGetSubscriptions: op<
    [accountId: number, page?: number, size?: number, baseFiatId?: number],
    StakingSubscriptionRecord[]
  >(
    'GET',
    '/user/staking/subscriptions',
    query('accountId'),
    optionalQuery('page'),
    optionalQuery('size'),
    optionalQuery('baseFiatId'),
  ),
  stakingGetSubscriptionsQueueState: op<
    [accountId: number, ids?: string | number[]],
    StakingQueueStateRecord[]
  >('GET', '/user/staking/queue-state', query('accountId'), optionalQuery('ids')),
  stakingGetTransactions: op<
    [
      page: number,
      size: number,
      accountId: number,
      type?: string,
      currency?: number,
      from?: string,
      to?: string,
      timezoneOffset?: number,
      baseFiatId?: number,
    ],
    StakingTransactionGroup[]
  >(
    'GET',
    '/user/staking/transactions',
    query('page'),
    query('size'),
    query('accountId'),
    optionalQuery('type'),
    optionalQuery('currency'),
    optionalQuery('from'),
    optionalQuery('to'),
    optionalQuery('timezoneOffset'),
    optionalQuery('baseFiatId'),
  ),
  stakingPartialUnstake: op<[accountId: number, id: number, body?: PartialUnstakeRequest]>(
    'POST',
    '/user/staking/subscriptions/{id}/partial-unstake',
    query('accountId'),
    path('id'),
    optionalBody,
  ),
  stakingRedeem: op<[id: number, accountId: number, body?: RedeemRequest]>(
    'POST',
    '/user/staking/subscriptions/{id}/redeem',
    path('id'),
    query('accountId'),
    optionalBody,
  ),
  stakingSetDepositAutomation: op<[id: number, accountId: number, baseFiatId?: number, body?: object]>(
    'POST',
    '/user/staking/subscriptions/{id}/deposit-automation',
    path('id'),
    query('accountId'),
    optionalQuery('baseFiatId'),
    optionalBody,
  ),
  stakingStake: op<[accountId: number, baseFiatId?: number, body?: StakeRequest]>(
    'POST',
    '/user/staking/stake',
    query('accountId'),
    optionalQuery('baseFiatId'),
    optionalBody,
  ),
  stakingSubscribeOnOpenPoolNotification: op<[body?: { productId: number }]>(
    'POST',
    '/user/staking/open-pool-notification',
    optionalBody,
  ),
};

/**
 * The four exports receive the same table object, and `optionalBody` inside it is one descriptor
 * shared with other tables. Treat both as read-only: changing `optionalBody` in place would alter
 * each operation that lists it.
 */
export const StakingApiParamCreator = paramCreator(stakingOperations);
export const StakingApiFp = functionalLayer(stakingOperations);
export const StakingApiFactory = factory(stakingOperations);
/**
 * Needs no code of its own when an operation is added, because its base class is computed from the
 * table. The base is evaluated when the module loads, so apiClass must already be initialised by
 * then, which a circular import with the layers module could prevent.
 */
export class StakingApi extends apiClass(stakingOperations) {}
