import { type AnyText, phrase } from '@/translations';
import type { AccountStanding } from '../account_standing';

/** What a person has to do next before they can trade. */
export type PendingStep = 'appeal' | 'assessment' | 'review' | 'policies' | 'identity';

export function pendingStep(standing: AccountStanding): PendingStep | null {
  if (standing.hasFailedAssessment) return 'appeal';
  if (!standing.isAssessed) return 'assessment';
  if (standing.isReviewDue) return 'review';
  if (standing.hasPoliciesPending) return 'policies';
  return standing.isVerified ? null : 'identity';
}

export const STEP_TEXTS: Record<PendingStep, AnyText> = {
  appeal: 'verify_identity:questionnaire_failed',
  assessment: 'verify_identity:complete_questionnaire',
  review: 'verify_identity:annual_desc',
  policies: phrase('Read and agree to the\npolicy before using the app.'),
  identity: 'advanced_trading:footer.verification_description',
};

/** In place of the last step's text once the exchange looks at the verification by hand. */
export const UNDER_REVIEW = phrase(
  'Your information has\nbeen submitted for review.\nA member of the QOVA team will\nbe in touch with you within\nthe next 1 to 2 business days\nto finalize your verification\nprocess',
);
