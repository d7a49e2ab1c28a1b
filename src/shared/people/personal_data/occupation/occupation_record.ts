import type { UserTypeOfBusiness } from '@/api/enums/occupations';
import type { EmploymentType, SourceOfIncome } from '@/api/enums/user';
import type { UserOccupation } from '@/api/records/user';
import { needsEmployerDetails, sourcesOfIncome } from '../pick_lists/occupation_lists';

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
  return employerName.trim() !== '' && typeOfBusiness !== '' && jobTitle !== '';
}

const UNKNOWN = 'UNKNOWN';

/** Another way of living: what a record only holds for want of an answer, or what no longer fits, is asked anew. */
export function withEmploymentType(draft: OccupationDraft, employmentType: EmploymentType): OccupationDraft {
  const { employerName, typeOfBusiness, jobTitle, sourceOfIncome } = draft;
  if (employmentType === draft.employmentType) return draft;
  const isPossible =
    needsEmployerDetails(employmentType) ||
    sourcesOfIncome(employmentType).some(({ value }) => value === sourceOfIncome);
  return {
    employmentType,
    employerName: employerName.trim(),
    typeOfBusiness: typeOfBusiness === UNKNOWN ? '' : typeOfBusiness,
    jobTitle: jobTitle === UNKNOWN ? '' : jobTitle,
    sourceOfIncome: isPossible ? sourceOfIncome : '',
  };
}

/** As the back end takes it: with an employer, or with a source of income. */
export function occupationRecordOf(draft: OccupationDraft): UserOccupation {
  const { employmentType, jobTitle } = draft;
  const employerName = draft.employerName.trim() || draft.employerName; // a record without one holds a blank
  if (!needsEmployerDetails(employmentType))
    return { employmentType, sourceOfIncome: draft.sourceOfIncome || undefined };
  return { employmentType, employerName, jobTitle, typeOfBusiness: draft.typeOfBusiness || undefined };
}
