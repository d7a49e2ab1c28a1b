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
  requiredNumber,
  requiredText,
  text,
  textOrEmpty,
} from '@/utils/parse_record';
import { parseList, parsePart } from '../parse_list';

/**
 * Parses an id that is a number or a string. The type doesn't matter, because the app only sends the id back to the
 * back end.
 */
const id = (value: unknown) => (number(value) ?? (text(value) || undefined)) as number | undefined;
const amountOrZero = (value: unknown) => amount(value) ?? 0;

const parsePolicy = recordParser<{ type: string; cooldown?: number }>({
  type: required(text),
  cooldown: number,
}) as Parser<StakingRedemptionPolicy>;

type PlanField = 'id' | 'productId' | 'apy' | 'minAmount' | 'redemptionPolicies';

const PLAN: FieldParsers<Pick<StakingPlanRecord, PlanField>> = {
  id: required(id),
  productId: requiredNumber,
  apy: amountOrEmpty,
  minAmount: amountOrEmpty,
  redemptionPolicies: (list) => parseList(list, parsePolicy),
};
const parsePlan = recordParser<StakingPlanRecord, PlanField>(PLAN);

/**
 * Parses a staking plan that users can choose. Throws if the yield is missing, because users need to know it for their
 * choice.
 */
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

/**
 * Parses a stake. Accepts missing fields, because the stake holds the user's money. If the id is missing, also removes
 * the plan, so that the app offers no actions for the stake.
 */
export function parseStakingSubscription(value: unknown): StakingSubscriptionRecord {
  const stake = parseStake(value);
  if (stake.id === undefined) stake.plan = undefined;
  return stake as StakingSubscriptionRecord;
}

export const parseStakingStatistics = recordParser<StakingStatisticsRecord>({
  productId: requiredNumber,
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

/**
 * Parses the terms of a redemption. Throws if there is a penalty without an amount, because users must know the amount
 * before they agree.
 */
export function parseRedemptionTerms(value: unknown): StakingRedemptionPolicyInfoRecord {
  const terms = parsePart(parseTerms)(value);
  if (!terms) throw new TypeError('The response has no redemption terms');
  const isIncomplete = terms.totalAmount === '' || terms.penaltyAmount === '';
  if (isIncomplete && Number(terms.penalty)) throw new TypeError('The penalty has no amount');
  return terms;
}

export const parseStakingTransaction = recordParser<StakingTransactionRecord>({
  id: requiredText,
  productId: numberOrZero,
  amount: amountOrEmpty,
  notionalValue: amountOrEmpty,
  createdAt: dateOrEmpty,
});
