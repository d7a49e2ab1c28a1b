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

/** The jobs that can be chosen in an industry; none before there is one. */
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

const sourcesOf = (employmentType: EmploymentType) => {
  const offered = new UserSourceOfIncomeSelector().select(employmentType);
  return getVocabularySourceOfIncomeArray().filter(({ value }) => offered.includes(value));
};

export const sourceOfIncomeArrayRetired = sourcesOf(EmploymentType.Retired);
export const sourceOfIncomeArrayHomemaker = sourcesOf(EmploymentType.Homemaker);
export const sourceOfIncomeArrayUnemployed = sourcesOf(EmploymentType.Unemployed);
export const sourceOfIncomeArrayStudent = sourcesOf(EmploymentType.Student);

const SOURCES_OF_INCOME: Record<string, typeof sourceOfIncomeArrayRetired> = {
  [EmploymentType.Retired]: sourceOfIncomeArrayRetired,
  [EmploymentType.Homemaker]: sourceOfIncomeArrayHomemaker,
  [EmploymentType.Unemployed]: sourceOfIncomeArrayUnemployed,
  [EmploymentType.Student]: sourceOfIncomeArrayStudent,
};

/** Where a person can have their money from; nothing to choose where there is an employer. */
export const sourcesOfIncome = (employmentType: string) => SOURCES_OF_INCOME[employmentType] ?? [];

/** The employed give a business, an employer and a job, all others a source of income. */
export const needsEmployerDetails = (employmentType: string) => !SOURCES_OF_INCOME[employmentType];
