import type { UserAnnualInfoCheckRequest, UserOccupation, UserProfile } from '@/api/records/user';
import { sentAddressOf } from '@/shared/people/personal_data/address/address_record';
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

/** The same for another year, without the back end's own fields. */
export function reviewOf(user: UserProfile): UserAnnualInfoCheckRequest {
  const { firstName = '', lastName = '', phoneNumber = '', dob = '' } = user;
  const { residentialAddress } = user.address;
  const { employmentType, employerName, jobTitle, typeOfBusiness, sourceOfIncome } =
    user.occupation ?? NO_OCCUPATION;
  return {
    firstName,
    lastName,
    phoneNumber,
    dob,
    address: { ...sentAddressOf(user.address), residentialAddress },
    occupation: { employmentType, employerName, jobTitle, typeOfBusiness, sourceOfIncome },
    accountType: user.accountType ?? 'INVESTING_IN_DIGITAL_CURRENCY',
  };
}
