import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import type { UserStore } from '@/stores/user_store';
import { type AnyText, i18n } from '@/translations';
import { type AccountStanding, accountStanding, pendingStep } from './account_standing';
import { STEP_TEXTS } from './step_texts';

/**
 * Why the person may not trade as things stand now, in words; nothing when they may. A policy to agree to bars nobody,
 * and the engine's own level counts as well.
 */
export function tradingProblem({ userData, validateScope }: UserStore): AnyText | undefined {
  const standing = accountStanding(userData);
  if (isOnlyLevelMissing(standing)) return validateScope(AppScope.Trade) ? undefined : STEP_TEXTS.identity;
  return STEP_TEXTS[pendingStep(standing) ?? 'identity'];
}

/** The engine alone forbids it then, and the person can do nothing about that. */
export const isOnlyLevelMissing = ({ isVerified, isReviewDue, hasFailedAssessment }: AccountStanding) =>
  isVerified && !isReviewDue && !hasFailedAssessment;

/** False, and told, when the person may not trade. */
export function canTrade({ userStore }: AppStore): boolean {
  const problem = tradingProblem(userStore);
  if (problem) alert('', i18n.t(problem));
  return !problem;
}
