import type { PendingStep } from '@/actions/gates/account_standing';
import type { AnyText } from '@/translations';

export const STEP_TEXTS: Record<PendingStep, AnyText> = {
  appeal: 'verify_identity:questionnaire_failed',
  assessment: 'verify_identity:complete_questionnaire',
  review: 'verify_identity:annual_desc',
  policies: 'verify_identity:read_policies',
  identity: 'advanced_trading:footer.verification_description',
  verdict: 'verify_identity:nothing_due.under_review',
};

/** In place of the last step's text once the exchange looks at the verification by hand. */
export const UNDER_REVIEW = 'verify_identity:under_review';
