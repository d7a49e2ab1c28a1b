import type { UserProfile } from '@/api/records/user';
import { needsEmployerDetails } from '@/shared/people/personal_data/pick_lists/occupation_lists';
import type { AnyText, TextKey } from '@/translations';
import { isChanged, type ProfileDraft, phoneProblem } from './profile_draft';
import { ProfileTab } from './profile_tab';

type Problem = { tab: ProfileTab; text: AnyText };

/** The first thing that is missing or wrong on these tabs; it keeps everything from being sent. */
export function firstProblem(tabs: readonly ProfileTab[], draft: ProfileDraft): Problem | undefined {
  for (const tab of tabs) {
    const text = PROBLEMS[tab](draft);
    if (text) return { tab, text };
  }
  return undefined;
}

/** Those whose contents go out with the next press; the review sends all. */
export const tabsToCheck = (draft: ProfileDraft, user: UserProfile, isReview: boolean): ProfileTab[] => [
  ...(isReview || isChanged('phone', draft, user) ? [ProfileTab.Personal] : []),
  ...(isReview || isChanged('address', draft, user) ? [ProfileTab.Contact] : []),
  ...(isReview || isChanged('occupation', draft, user) ? [ProfileTab.Additional] : []),
  ...(isReview ? [ProfileTab.Financial] : []),
];

const PROBLEMS: Record<ProfileTab, (draft: ProfileDraft) => AnyText> = {
  [ProfileTab.Personal]: phoneProblem,

  [ProfileTab.Contact]: ({ address }) =>
    firstMissing([
      [address.building, 'personal_information:required.building'],
      [address.street, 'personal_information:required.street'],
      [address.city, 'personal_information:required.city'],
      [address.province, 'personal_information:required.province'],
      [address.countryCode, 'personal_information:required.country'],
      [address.country, 'personal_information:required.country'],
      [address.postalCode, 'personal_information:required.postal_code'],
    ]),

  [ProfileTab.Additional]: ({ occupation }) =>
    needsEmployerDetails(occupation.employmentType)
      ? firstMissing([
          [occupation.typeOfBusiness, 'personal_information:required.business'],
          [occupation.employerName, 'personal_information:required.employer'],
          [occupation.jobTitle, 'personal_information:required.job'],
        ])
      : firstMissing([[occupation.sourceOfIncome, 'personal_information:required.source_of_income']]),

  [ProfileTab.Financial]: ({ finances }) =>
    finances.netAnnualIncomeValue && finances.netAssetsValue && finances.netFinancialAssetsValue
      ? ''
      : 'personal_information:required.finances',
};

const firstMissing = (answers: [value: string | undefined, text: TextKey][]): TextKey | '' =>
  answers.find(([value]) => !value)?.[1] ?? '';
