import { hasSentAnswers } from '@/actions/verification/send_answers';
import type { UserProfile } from '@/api/records/user';
import { needsTrustedContact } from './ages';
import { VerifyStep } from './verify_step';

type User = UserProfile | null | undefined;

/**
 * Where the verification continues: at a step of the form, or with the identity check ("documents"). The remaining
 * values are states in which the user has nothing to do.
 */
export type Start = VerifyStep | 'documents' | 'verified' | 'under_review' | 'failed';

/**
 * Returns true if the user has passed the questionnaire about investing, or if an employee is reviewing the answers.
 * The user can continue in both cases.
 */
export const isPastAssessment = (user: User) =>
  ['COMPLETED', 'ADMIN_REVIEW'].includes(user?.appropriatenessQuestionnaireStatus ?? '');

export const needsDocuments = (user: User) =>
  hasSentAnswers(user) && user?.verificationTicket.status !== 'VERIFIED' && isPastAssessment(user);

export function findStart(user: User): Start {
  if (!user || !hasSentAnswers(user)) return VerifyStep.Name;
  const { appropriatenessQuestionnaireStatus: assessment } = user;
  if (!user.totalTrustedContacts && needsTrustedContact(user.dob)) return VerifyStep.TrustedContact;
  if (assessment === 'FAILED') return 'failed';
  // The user still has to answer the questionnaire about investing if its status is pending or missing.
  if (!isPastAssessment(user)) return VerifyStep.Questionnaire;
  if (needsDocuments(user)) return 'documents';
  return assessment === 'COMPLETED' ? 'verified' : 'under_review';
}
