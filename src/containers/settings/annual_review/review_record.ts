import type { UserAnnualInfoCheckRequest, UserOccupation, UserProfile } from '@/api/records/user';
import { occupationLabels } from '@/shared/people/personal_data/pick_lists/occupation_labels';
import type { TextKey } from '@/translations';

type Group = [label: TextKey, rows: [label: TextKey, value: string][]];

/** What is shown; rows without a value are left out. */
export function groupsOf(user: UserProfile): Group[] {
  const { firstName = '', lastName = '', dob = '', phoneNumber = '', address, occupation } = user;
  const labels = occupationLabels({ ...occupation, accountType: user.accountType });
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

/** Who was never asked for an occupation confirms that there is none. */
const NO_OCCUPATION = {} as UserOccupation;

/** Returns the stored record for another year. Address and occupation go back with fields that the app doesn't know. */
export function reviewOf(user: UserProfile): UserAnnualInfoCheckRequest {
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
