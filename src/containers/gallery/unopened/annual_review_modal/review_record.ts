import type { UserAnnualInfoCheckRequest, UserOccupation, UserProfile } from '@/api/records/user';
import { getOccupationLabels } from '@/shared/people/personal_data/pick_lists/occupation_labels';
import type { TextKey } from '@/translations';

type Group = [label: TextKey, rows: [label: TextKey, value: string][]];

/** Returns the user's data in groups, as the yearly review shows it. Omits empty rows. */
export function getReviewGroups(user: UserProfile): Group[] {
  const { firstName = '', lastName = '', dob = '', phoneNumber = '', address, occupation } = user;
  const labels = getOccupationLabels({ ...occupation, accountType: user.accountType });
  const groups: Group[] = [
    [
      'annual_review:personal_information',
      [
        ['annual_review:name', `${firstName} ${lastName}`.trim()],
        ['annual_review:dob', dob],
      ],
    ],
    [
      'annual_review:contact_information',
      [
        ['annual_review:phone_number', phoneNumber],
        ['annual_review:address', address?.residentialAddress ?? ''],
      ],
    ],
    [
      'annual_review:employment',
      [
        ['annual_review:account_type', labels.accountType],
        ['annual_review:employment_type', labels.employmentType],
        ['annual_review:type_of_buisness', labels.typeOfBusiness],
        ['annual_review:job_title', labels.jobTitle],
        ['annual_review:company_name', occupation?.employerName ?? ''],
      ],
    ],
  ];
  return groups.map(([label, rows]) => [label, rows.filter(([, value]) => value)]);
}

/** Occupation that is sent for users who have never been asked about it. */
const NO_OCCUPATION = {} as UserOccupation;

/**
 * Creates the request with which the user confirms the stored data in the yearly review. Fields of the address and
 * occupation that the app doesn't know are sent back unchanged.
 */
export function createUnchangedReviewRequest(user: UserProfile): UserAnnualInfoCheckRequest {
  const { firstName = '', lastName = '', phoneNumber = '', dob = '' } = user;
  const { unverified: _, ...address } = user.address ?? {};
  return {
    firstName,
    lastName,
    phoneNumber,
    dob,
    address,
    occupation: user.occupation ?? NO_OCCUPATION,
    accountType: user.accountType ?? 'INVESTING_IN_DIGITAL_CURRENCY',
  };
}
