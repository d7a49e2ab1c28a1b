import { AppropriatenessQuestionnaireStatus } from '@/api/enums/user';
import type { UserProfile } from '@/api/records/user';
import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import type { UserStore } from '@/stores/user_store';
import { i18n, type TextKey } from '@/translations';
import { mayUse } from './may_use';

const { Completed, Failed, AdminReview } = AppropriatenessQuestionnaireStatus;

/**
 * Step that a user must complete before staking: take the assessment, wait for its result, or wait some days after
 * failing it.
 */
export type StakingStep = 'assessment' | 'verdict' | 'pause';

export const STAKING_STEP_TEXTS: Record<StakingStep, TextKey> = {
  assessment: 'staking:questionnaire.to_complete',
  verdict: 'verify_identity:nothing_due.under_review',
  pause: 'staking:questionnaire.failed',
};

/**
 * Returns the step that the user must complete before staking, or null if the user can already stake. The `status` in
 * the user record is undefined if the user needs no assessment, and null if the user still has to take it.
 */
export function getStakingStep(user: UserProfile | null): StakingStep | null {
  const status = user?.stakingQuestionnaireStatus;
  if (status === undefined || status === Completed) return null;
  if (status === Failed) return 'pause';
  return status === AdminReview ? 'verdict' : 'assessment';
}

/** Returns true if the user may stake more. Existing stakes can be managed regardless. */
export const mayStake = ({ userData, validateScope }: UserStore): boolean =>
  !getStakingStep(userData) && validateScope(AppScope.StakingStakeIn);

/** Returns false and shows the reason if the user may not stake more. */
export function canStake(appStore: AppStore): boolean {
  const step = getStakingStep(appStore.userStore.userData);
  if (step) alert('', i18n.t(STAKING_STEP_TEXTS[step]));
  return !step && mayUse(appStore, AppScope.StakingStakeIn);
}
