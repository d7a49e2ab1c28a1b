import type { UserProfile } from '@/api/records/user';
import { needsEmployerDetails } from '@/shared/people/personal_data/pick_lists/occupation_lists';
import type { AnyText, TextKey } from '@/translations';
import { PersonalInformationTab } from './personal_information_tab';
import { getPhoneError, isChanged, type ProfileDraft } from './profile_draft';

type Problem = { tab: PersonalInformationTab; text: AnyText };

/**
 * Returns the first problem on the given tabs of the profile: a missing or invalid value. Nothing is saved until the
 * user corrects this value.
 */
export function findFirstProblem(
  tabs: readonly PersonalInformationTab[],
  draft: ProfileDraft,
): Problem | undefined {
  for (const tab of tabs) {
    const text = PROBLEMS[tab](draft);
    if (text) return { tab, text };
  }
  return undefined;
}

/**
 * Returns the tabs whose values will be sent: all tabs in the yearly review, and otherwise only the tabs that the user
 * has edited.
 */
export const getTabsToCheck = (
  draft: ProfileDraft,
  user: UserProfile,
  isReview: boolean,
): PersonalInformationTab[] => [
  ...(isReview || isChanged('phone', draft, user) ? [PersonalInformationTab.personal] : []),
  ...(isReview || isChanged('address', draft, user) ? [PersonalInformationTab.contact] : []),
  ...(isReview || isChanged('occupation', draft, user) ? [PersonalInformationTab.additional] : []),
  ...(isReview ? [PersonalInformationTab.financial] : []),
];

const PROBLEMS: Record<PersonalInformationTab, (draft: ProfileDraft) => AnyText> = {
  [PersonalInformationTab.personal]: getPhoneError,

  [PersonalInformationTab.contact]: ({ address }) =>
    findFirstMissing([
      [address.building, 'personal_information:required.building'],
      [address.street, 'personal_information:required.street'],
      [address.city, 'personal_information:required.city'],
      [address.province, 'personal_information:required.province'],
      [address.countryCode, 'personal_information:required.country'],
      [address.country, 'personal_information:required.country'],
      [address.postalCode, 'personal_information:required.postal_code'],
    ]),

  [PersonalInformationTab.additional]: ({ occupation }) =>
    needsEmployerDetails(occupation.employmentType)
      ? findFirstMissing([
          [occupation.typeOfBusiness, 'personal_information:required.business'],
          [occupation.employerName, 'personal_information:required.employer'],
          [occupation.jobTitle, 'personal_information:required.job'],
        ])
      : findFirstMissing([[occupation.sourceOfIncome, 'personal_information:required.source_of_income']]),

  [PersonalInformationTab.financial]: ({ finances }) =>
    finances.netAnnualIncomeValue && finances.netAssetsValue && finances.netFinancialAssetsValue
      ? ''
      : 'personal_information:required.finances',
};

const findFirstMissing = (answers: [value: string | undefined, text: TextKey][]): TextKey | '' =>
  answers.find(([value]) => !value)?.[1] ?? '';
