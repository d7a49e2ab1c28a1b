import type { AnyText } from '@/translations';
import type { PendingStep } from './account_standing';

export const STEP_TEXTS: Record<PendingStep, AnyText> = {
  appeal: 'verify_identity:questionnaire_failed',
  assessment: 'verify_identity:complete_questionnaire',
  review: 'verify_identity:annual_desc',
  policies: 'verify_identity:read_policies',
  identity: 'advanced_trading:footer.verification_description',
  check: 'verify_identity:under_review',
  verdict: 'verify_identity:nothing_due.under_review',
};
