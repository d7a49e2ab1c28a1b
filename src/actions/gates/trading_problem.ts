import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import type { UserStore } from '@/stores/user_store';
import { type AnyText, i18n } from '@/translations';
import { type AccountStanding, getAccountStanding, getPendingStep } from './account_standing';
import { STEP_TEXTS } from './step_texts';

/**
 * Returns the reason why the user may not trade, or undefined. Policies that haven't been accepted yet don't prevent
 * trading, but a low verification level in the trading engine does.
 */
export function getTradingProblem({ userData, validateScope }: UserStore): AnyText | undefined {
  const standing = getAccountStanding(userData);
  if (isOnlyLevelMissing(standing)) return validateScope(AppScope.Trade) ? undefined : STEP_TEXTS.identity;
  return STEP_TEXTS[getPendingStep(standing) ?? 'identity'];
}

/**
 * Returns true if the user has done everything that trading requires. The engine can still refuse orders if the user's
 * verification level is too low.
 */
export const isOnlyLevelMissing = ({ isVerified, isReviewDue, hasFailedAssessment }: AccountStanding) =>
  isVerified && !isReviewDue && !hasFailedAssessment;

/** Returns false and shows the reason if the user may not trade. */
export function canTrade({ userStore }: AppStore): boolean {
  const problem = getTradingProblem(userStore);
  if (problem) alert('', i18n.t(problem));
  return !problem;
}
