import { UserJobTitleTranslator } from 'domain_vocabulary/job_translators';
import { SystemJobs, TypeOfBusiness } from 'domain_vocabulary/jobs';
import {
  UserSourceOfIncomeTranslator,
  UserTypeOfBusinessTranslator,
} from 'domain_vocabulary/occupation_translators';
import { UserJobTitlesSelector, UserSourceOfIncomeSelector } from 'domain_vocabulary/selectors';
import { EmploymentType, SourceOfIncome } from 'domain_vocabulary/user';

export function getVocabularyTypeOfBusinessArray() {
  const businesses = new UserTypeOfBusinessTranslator();
  return Object.values(TypeOfBusiness)
    .filter((code) => code !== TypeOfBusiness.Unknown)
    .map((value) => ({ value, label: businesses.translate(value) ?? value }));
}

export const typeOfBusinessArray = getVocabularyTypeOfBusinessArray();

/** Returns the job titles of an industry, or an empty list if no industry is selected. */
export function getVocabularyJobTitleArray(typeOfBusiness: string) {
  const titles = new UserJobTitleTranslator();
  return new UserJobTitlesSelector()
    .select(typeOfBusiness)
    .filter((code) => code !== SystemJobs.Unknown)
    .map((value) => ({ value, label: titles.translate(typeOfBusiness, value) }));
}

export function getVocabularySourceOfIncomeArray() {
  const sources = new UserSourceOfIncomeTranslator();
  return Object.values(SourceOfIncome).map((value) => ({ value, label: sources.translate(value) ?? value }));
}

const selectSources = (employmentType: EmploymentType) => {
  const offered = new UserSourceOfIncomeSelector().select(employmentType);
  return getVocabularySourceOfIncomeArray().filter(({ value }) => offered.includes(value));
};

export const sourceOfIncomeArrayRetired = selectSources(EmploymentType.Retired);
export const sourceOfIncomeArrayHomemaker = selectSources(EmploymentType.Homemaker);
export const sourceOfIncomeArrayUnemployed = selectSources(EmploymentType.Unemployed);
export const sourceOfIncomeArrayStudent = selectSources(EmploymentType.Student);

const SOURCES_OF_INCOME: Record<string, typeof sourceOfIncomeArrayRetired> = {
  [EmploymentType.Retired]: sourceOfIncomeArrayRetired,
  [EmploymentType.Homemaker]: sourceOfIncomeArrayHomemaker,
  [EmploymentType.Unemployed]: sourceOfIncomeArrayUnemployed,
  [EmploymentType.Student]: sourceOfIncomeArrayStudent,
};

/** Returns the possible sources of income. The list is empty for employed users, who enter an employer instead. */
export const getSourcesOfIncome = (employmentType: string) => SOURCES_OF_INCOME[employmentType] ?? [];

/**
 * Returns true if users with this employment type must enter their industry, employer and job title. Users with any
 * other type enter a source of income instead.
 */
export const needsEmployerDetails = (employmentType: string) => !SOURCES_OF_INCOME[employmentType];
