import type { UserTypeOfBusiness } from '@/api/enums/occupations';
import type { EmploymentType, SourceOfIncome } from '@/api/enums/user';
import type { UserOccupation } from '@/api/records/user';
import { needsEmployerDetails } from '../pick_lists/occupation_lists';

/** What a person has said about their work; what an answer before made superfluous stays, and isn't sent. */
export type OccupationDraft = {
  employmentType: EmploymentType;
  employerName: string;
  typeOfBusiness: UserTypeOfBusiness | '';
  jobTitle: string;
  sourceOfIncome: SourceOfIncome | '';
};

export function isOccupationComplete(draft: OccupationDraft) {
  const { employmentType, employerName, typeOfBusiness, jobTitle, sourceOfIncome } = draft;
  if (!needsEmployerDetails(employmentType)) return sourceOfIncome !== '';
  return employerName !== '' && typeOfBusiness !== '' && jobTitle !== '';
}

/** As the back end takes it: with an employer, or with a source of income. */
export function occupationRecordOf(draft: OccupationDraft): UserOccupation {
  const { employmentType, employerName, jobTitle } = draft;
  if (!needsEmployerDetails(employmentType))
    return { employmentType, sourceOfIncome: draft.sourceOfIncome || undefined };
  return { employmentType, employerName, jobTitle, typeOfBusiness: draft.typeOfBusiness || undefined };
}
