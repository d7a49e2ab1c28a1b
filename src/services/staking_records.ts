import type {
  StakingPlanRecord,
  StakingRedemptionPolicy,
  StakingRedemptionPolicyInfoRecord,
  StakingStatisticsRecord,
  StakingSubscriptionRecord,
  StakingTransactionRecord,
} from '@/api/records/staking';
import {
  amount,
  amountOrEmpty,
  dateOrEmpty,
  needed,
  neededText,
  number,
  numberOrZero,
  type Read,
  type Reading,
  recordReader,
  text,
  textOrEmpty,
} from '@/utils/read_record';
import { readList, readPart } from './read_list';

/** Only handed back to the back end, which may write it in letters. */
const id = (value: unknown) => (number(value) ?? (text(value) || undefined)) as number | undefined;
const amountOrZero = (value: unknown) => amount(value) ?? 0;

const readPolicy = recordReader<{ type: string; cooldown?: number }>({
  type: needed(text),
  cooldown: number,
}) as Read<StakingRedemptionPolicy>;

type PlanField = 'id' | 'productId' | 'apy' | 'minAmount' | 'redemptionPolicies';

const PLAN: Reading<Pick<StakingPlanRecord, PlanField>> = {
  id: needed(id),
  productId: needed(number),
  apy: amountOrEmpty,
  minAmount: amountOrEmpty,
  redemptionPolicies: (list) => readList(list, readPolicy),
};
const readPlan = recordReader<StakingPlanRecord, PlanField>(PLAN);

/** One that is offered: nobody can choose it without its yield. */
export const readStakingPlan = recordReader<StakingPlanRecord, PlanField>({
  ...PLAN,
  apy: needed(amount),
});

const readStake = recordReader<
  Omit<StakingSubscriptionRecord, 'id' | 'status' | 'queueState'> & { id?: number }
>({
  id,
  plan: readPart(readPlan),
  amount: amountOrEmpty,
  pendingAmount: amountOrZero,
  pendingReward: amountOrEmpty,
  totalGeneratedReward: amountOrEmpty,
  totalGeneratedRewardNotional: amountOrEmpty,
  createdAt: dateOrEmpty,
  terminationDate: dateOrEmpty,
});

/** It holds money, whatever else is missing. One without an id can't be changed, and counts as one without its plan. */
export function readStakingSubscription(value: unknown): StakingSubscriptionRecord {
  const stake = readStake(value);
  if (stake.id === undefined) stake.plan = undefined;
  return stake as StakingSubscriptionRecord;
}

export const readStakingStatistics = recordReader<StakingStatisticsRecord>({
  productId: needed(number),
  stakingAmount: amountOrEmpty,
  stakingAmountNotional: amountOrEmpty,
  pendingAmountNotional: amountOrZero,
  totalGeneratedReward: amountOrEmpty,
  totalGeneratedRewardNotional: amountOrEmpty,
  totalProfit: amountOrEmpty,
  totalProfitNotional: amountOrEmpty,
  averageApy: amountOrEmpty,
});

const readTerms = recordReader<StakingRedemptionPolicyInfoRecord>({
  totalAmount: amountOrEmpty,
  penaltyAmount: amountOrEmpty,
  penalty: amountOrZero,
  totalStakingAmount: textOrEmpty,
});

/** Terms without a penalty may name none. Whoever agrees to one must know how much it is. */
export function readRedemptionTerms(value: unknown): StakingRedemptionPolicyInfoRecord {
  const terms = readTerms(value);
  const isUnclear = terms.totalAmount === '' || terms.penaltyAmount === '';
  if (isUnclear && Number(terms.penalty)) throw new TypeError('It lacks the amount of its penalty');
  return terms;
}

export const readStakingTransaction = recordReader<StakingTransactionRecord>({
  id: neededText,
  productId: numberOrZero,
  amount: amountOrEmpty,
  notionalValue: amountOrEmpty,
  createdAt: dateOrEmpty,
});
