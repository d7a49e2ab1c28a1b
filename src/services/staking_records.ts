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
  type FieldParsers,
  number,
  numberOrZero,
  type Parser,
  recordParser,
  required,
  requiredText,
  text,
  textOrEmpty,
} from '@/utils/parse_record';
import { parseList, parsePart } from './parse_list';

/** Only handed back to the back end, which may write it in letters. */
const id = (value: unknown) => (number(value) ?? (text(value) || undefined)) as number | undefined;
const amountOrZero = (value: unknown) => amount(value) ?? 0;

const parsePolicy = recordParser<{ type: string; cooldown?: number }>({
  type: required(text),
  cooldown: number,
}) as Parser<StakingRedemptionPolicy>;

type PlanField = 'id' | 'productId' | 'apy' | 'minAmount' | 'redemptionPolicies';

const PLAN: FieldParsers<Pick<StakingPlanRecord, PlanField>> = {
  id: required(id),
  productId: required(number),
  apy: amountOrEmpty,
  minAmount: amountOrEmpty,
  redemptionPolicies: (list) => parseList(list, parsePolicy),
};
const parsePlan = recordParser<StakingPlanRecord, PlanField>(PLAN);

/** One that is offered: nobody can choose it without its yield. */
export const parseStakingPlan = recordParser<StakingPlanRecord, PlanField>({
  ...PLAN,
  apy: required(amount),
});

const parseStake = recordParser<
  Omit<StakingSubscriptionRecord, 'id' | 'status' | 'queueState'> & { id?: number }
>({
  id,
  plan: parsePart(parsePlan),
  amount: amountOrEmpty,
  pendingAmount: amountOrZero,
  pendingReward: amountOrEmpty,
  totalGeneratedReward: amountOrEmpty,
  totalGeneratedRewardNotional: amountOrEmpty,
  createdAt: dateOrEmpty,
  terminationDate: dateOrEmpty,
});

/** It holds money, whatever else is missing. One without an id can't be changed, and counts as one without its plan. */
export function parseStakingSubscription(value: unknown): StakingSubscriptionRecord {
  const stake = parseStake(value);
  if (stake.id === undefined) stake.plan = undefined;
  return stake as StakingSubscriptionRecord;
}

export const parseStakingStatistics = recordParser<StakingStatisticsRecord>({
  productId: required(number),
  stakingAmount: amountOrEmpty,
  stakingAmountNotional: amountOrEmpty,
  pendingAmountNotional: amountOrZero,
  totalGeneratedReward: amountOrEmpty,
  totalGeneratedRewardNotional: amountOrEmpty,
  totalProfit: amountOrEmpty,
  totalProfitNotional: amountOrEmpty,
  averageApy: amountOrEmpty,
});

const parseTerms = recordParser<StakingRedemptionPolicyInfoRecord>({
  totalAmount: amountOrEmpty,
  penaltyAmount: amountOrEmpty,
  penalty: amountOrZero,
  totalStakingAmount: textOrEmpty,
});

/** Terms without a penalty may name none. Whoever agrees to one must know how much it is. */
export function parseRedemptionTerms(value: unknown): StakingRedemptionPolicyInfoRecord {
  const terms = parseTerms(value);
  const isUnclear = terms.totalAmount === '' || terms.penaltyAmount === '';
  if (isUnclear && Number(terms.penalty)) throw new TypeError('It lacks the amount of its penalty');
  return terms;
}

export const parseStakingTransaction = recordParser<StakingTransactionRecord>({
  id: requiredText,
  productId: numberOrZero,
  amount: amountOrEmpty,
  notionalValue: amountOrEmpty,
  createdAt: dateOrEmpty,
});
