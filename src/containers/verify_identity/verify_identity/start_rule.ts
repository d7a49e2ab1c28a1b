import { hasSentAnswers } from '@/actions/verification/send_answers';
import type { UserProfile } from '@/api/records/user';
import { needsTrustedContact } from './ages';
import { VerifyStep } from './verify_step';

type User = UserProfile | null | undefined;

/** Where the wizard goes on for somebody: at a step, with the documents, or nowhere, because nothing is due. */
export type Start = VerifyStep | 'documents' | 'verified' | 'under_review' | 'failed';

/** Answers that are still looked at hold nobody up, and nobody has to give them twice. */
export const isPastAssessment = (user: User) =>
  ['COMPLETED', 'ADMIN_REVIEW'].includes(user?.appropriatenessQuestionnaireStatus ?? '');

export const needsDocuments = (user: User) =>
  hasSentAnswers(user) && user?.verificationTicket.status !== 'VERIFIED' && isPastAssessment(user);

export function findStart(user: User): Start {
  if (!user || !hasSentAnswers(user)) return VerifyStep.Name;
  const { appropriatenessQuestionnaireStatus: assessment } = user;
  if (!user.totalTrustedContacts && needsTrustedContact(user.dob)) return VerifyStep.TrustedContact;
  if (assessment === 'FAILED') return 'failed';
  if (!isPastAssessment(user)) return VerifyStep.Questionnaire; // also where a record doesn't say how it stands
  if (needsDocuments(user)) return 'documents';
  return assessment === 'COMPLETED' ? 'verified' : 'under_review';
}
