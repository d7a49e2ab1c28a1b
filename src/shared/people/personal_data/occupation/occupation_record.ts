import type { UserTypeOfBusiness } from '@/api/enums/occupations';
import type { EmploymentType, SourceOfIncome } from '@/api/enums/user';
import type { UserOccupation } from '@/api/records/user';
import { getSourcesOfIncome, needsEmployerDetails } from '../pick_lists/occupation_lists';

/** Answers about the user's occupation. Only the answers that fit the employment type are sent. */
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

/**
 * Changes the employment type. Clears the business type and job title if they are "UNKNOWN", and the source of income
 * if users with the new employment type can't choose it.
 */
export function withEmploymentType(draft: OccupationDraft, employmentType: EmploymentType): OccupationDraft {
  const { employerName, typeOfBusiness, jobTitle, sourceOfIncome } = draft;
  if (employmentType === draft.employmentType) return draft;
  const isPossible =
    needsEmployerDetails(employmentType) ||
    getSourcesOfIncome(employmentType).some(({ value }) => value === sourceOfIncome);
  return {
    employmentType,
    employerName: employerName.trim(),
    typeOfBusiness: typeOfBusiness === UNKNOWN ? '' : typeOfBusiness,
    jobTitle: jobTitle === UNKNOWN ? '' : jobTitle,
    sourceOfIncome: isPossible ? sourceOfIncome : '',
  };
}

/** Creates the occupation record that the back end expects, either with an employer or with a source of income. */
export function createOccupationRecord(draft: OccupationDraft): UserOccupation {
  const { employmentType, jobTitle } = draft;
  // Don't trim a single space. It means that the user was never asked for an employer, while an empty string counts as
  // a missing answer.
  const employerName = draft.employerName.trim() || draft.employerName;
  if (!needsEmployerDetails(employmentType))
    return { employmentType, sourceOfIncome: draft.sourceOfIncome || undefined };
  return { employmentType, employerName, jobTitle, typeOfBusiness: draft.typeOfBusiness || undefined };
}
