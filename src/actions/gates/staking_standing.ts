import { AppropriatenessQuestionnaireStatus } from '@/api/enums/user';
import type { UserProfile } from '@/api/records/user';
import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import type { UserStore } from '@/stores/user_store';
import { i18n, type TextKey } from '@/translations';
import { mayUse } from './may_use';

const { Completed, Failed, AdminReview } = AppropriatenessQuestionnaireStatus;

/** What comes before somebody may stake: the assessment, the verdict on it, or some days after one that failed. */
export type StakingStep = 'assessment' | 'verdict' | 'pause';

export const STAKING_STEP_TEXTS: Record<StakingStep, TextKey> = {
  assessment: 'staking:questionnaire.to_complete',
  verdict: 'verify_identity:nothing_due.under_review',
  pause: 'staking:questionnaire.failed',
};

/** Most people have no assessment to take, and no status; null says that it has yet to be taken. */
export function stakingStep(user: UserProfile | null): StakingStep | null {
  const status = user?.stakingQuestionnaireStatus;
  if (status === undefined || status === Completed) return null;
  if (status === Failed) return 'pause';
  return status === AdminReview ? 'verdict' : 'assessment';
}

/** Whether new money may go into stakes. What is staked already stays in its owner's hands. */
export const mayStake = ({ userData, validateScope }: UserStore): boolean =>
  !stakingStep(userData) && validateScope(AppScope.StakingStakeIn);

/** False, and told, when it may not. */
export function canStake(appStore: AppStore): boolean {
  const step = stakingStep(appStore.userStore.userData);
  if (step) alert('', i18n.t(STAKING_STEP_TEXTS[step]));
  return !step && mayUse(appStore, AppScope.StakingStakeIn);
}
