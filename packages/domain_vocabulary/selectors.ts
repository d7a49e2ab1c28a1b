import type { ReceivedCode } from './enumeration';
import { industryOf } from './industries';
import type { SourceOfIncome } from './user';

export class UserJobTitlesSelector {
  /** Returns the codes of the jobs that users can choose in an industry. */
  select(typeOfBusiness: ReceivedCode): string[] {
    const industry = industryOf(typeOfBusiness);
    return industry ? Object.values(industry.jobs).filter((code) => !industry.retired?.includes(code)) : [];
  }
}

// biome-ignore format: the lists are set as blocks
const SOURCES_OF_INCOME = new Map<ReceivedCode, readonly SourceOfIncome[]>([
  ['HOMEMAKER', [
    'OTHER', 'GIFT', 'INSURANCE', 'INVESTMENTS', 'OTHER_FAMILY_MEMBERS', 'PARENTS', 'PREVIOUS_EMPLOYMENT',
    'SALE_OF_ASSETS', 'SAVINGS', 'SPOUSE',
  ]],
  ['RETIRED', [
    'OTHER', 'GIFT', 'INVESTMENTS', 'OTHER_FAMILY_MEMBERS', 'PENSION', 'SALE_OF_ASSETS', 'SAVINGS', 'SPOUSE',
  ]],
  ['STUDENT', [
    'OTHER', 'GIFT', 'OTHER_FAMILY_MEMBERS', 'PAID_INTERNSHIP', 'PARENTS', 'PART_TIME_JOB', 'SALE_OF_ASSETS',
    'SAVINGS', 'SCHOLARSHIP', 'SPOUSE', 'STUDENT_LOAN', 'SUMMER_JOB',
  ]],
  ['UNEMPLOYED', [
    'DISABILITY_OR_UNEMPLOYMENT_INSURANCE', 'GIFT', 'INSURANCE', 'INVESTMENTS', 'OTHER_FAMILY_MEMBERS',
    'PARENTS', 'PREVIOUS_EMPLOYMENT', 'SALE_OF_ASSETS', 'SAVINGS', 'SPOUSE',
  ]],
]);

export class UserSourceOfIncomeSelector {
  /**
   * Returns the sources of income that users with this employment type can choose. The list is empty if they have an
   * employer.
   */
  select(employmentType: ReceivedCode): SourceOfIncome[] {
    return [...(SOURCES_OF_INCOME.get(employmentType) ?? [])];
  }
}
