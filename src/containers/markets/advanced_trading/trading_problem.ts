import { type AccountStanding, pendingStep } from '@/actions/gates/account_standing';
import type { AnyText } from '@/translations';
import { STEP_TEXTS, UNDER_REVIEW } from '../verification_footer/step_texts';

/** Why a person may not trade, in words; nothing when they may. The engine's own level counts as well. */
export function tradingProblem(standing: AccountStanding, hasLevel: boolean): AnyText | undefined {
  if (isOnlyLevelMissing(standing)) return hasLevel ? undefined : STEP_TEXTS.identity;
  if (!standing.isVerified && standing.isUnderReview) return UNDER_REVIEW;
  return STEP_TEXTS[pendingStep(standing) ?? 'identity'];
}

/** Nothing that the person could do about it. */
export const isOnlyLevelMissing = ({ isVerified, isReviewDue, hasFailedAssessment }: AccountStanding) =>
  isVerified && !isReviewDue && !hasFailedAssessment;
