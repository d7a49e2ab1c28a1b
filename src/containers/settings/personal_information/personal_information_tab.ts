import type { TextKey } from '@/translations';

/** Tabs of the personal information page, by index. */
export enum PersonalInformationTab {
  personal = 0,
  contact = 1,
  additional = 2,
  financial = 3,
}

export const TAB_TITLES: readonly TextKey[] = [
  'personal_information:personal',
  'personal_information:address',
  'personal_information:additional',
  'personal_information:financial',
];
