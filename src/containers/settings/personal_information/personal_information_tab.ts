import type { TextKey } from '@/translations';

/** Tabs of the personal information page, by index. */
export enum PersonalInformationTab {
  Personal = 0,
  Contact = 1,
  Additional = 2,
  Financial = 3,
}

export const TAB_TITLES: readonly TextKey[] = [
  'personal_information:personal',
  'personal_information:address',
  'personal_information:additional',
  'personal_information:financial',
];
