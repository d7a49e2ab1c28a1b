import dayjs from 'dayjs';
import { useMemo } from 'react';
import { AppropriatenessQuestionnaireStatus, VerificationTicketStatus } from '@/api/enums/user';
import type { UserProfile } from '@/api/records/user';
import { enabledPolicies } from '@/config/enabled_policies';

/** Whatever may keep a person from using the whole app. */
export type AccountStanding = {
  isVerified: boolean;
  isAssessed: boolean;
  hasFailedAssessment: boolean;
  /** The yearly look at one's own data is overdue. */
  isReviewDue: boolean;
  hasPoliciesPending: boolean;
  /** The exchange looks at the verification by hand. */
  isUnderReview: boolean;
};

export function useAccountStanding(user: UserProfile | null): AccountStanding {
  const checkedAt = user?.userInfoCheckedAt;
  // judged once per date, so that nothing vanishes from under a person's fingers when the year is over
  const isReviewDue = useMemo(() => isOverAYearAgo(checkedAt), [checkedAt]);
  const { verificationTicket: ticket, appropriatenessQuestionnaireStatus: assessment } = user ?? {};
  return {
    isVerified: ticket?.status === VerificationTicketStatus.Verified,
    isAssessed: assessment === AppropriatenessQuestionnaireStatus.Completed,
    hasFailedAssessment: assessment === AppropriatenessQuestionnaireStatus.Failed,
    isReviewDue,
    hasPoliciesPending: !!user?.unacknowledgedPolicies?.some((policy) => enabledPolicies.includes(policy)),
    isUnderReview: !!ticket?.potentiallyVulnerable,
  };
}

const isOverAYearAgo = (date?: string) => !!date && dayjs(date).add(1, 'year').isBefore(dayjs());
