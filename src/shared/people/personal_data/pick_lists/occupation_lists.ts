import { UserJobTitleTranslator } from 'domain_vocabulary/job_translators';
import { SystemJobs, TypeOfBusiness } from 'domain_vocabulary/jobs';
import {
  UserSourceOfIncomeTranslator,
  UserTypeOfBusinessTranslator,
} from 'domain_vocabulary/occupation_translators';
import { UserJobTitlesSelector, UserSourceOfIncomeSelector } from 'domain_vocabulary/selectors';

/** The employed give a business, an employer and a job, all others a source of income. */
export const needsEmployerDetails = (employmentType: string) =>
  !['STUDENT', 'UNEMPLOYED', 'RETIRED', 'HOMEMAKER'].includes(employmentType);

const businesses = new UserTypeOfBusinessTranslator();

export const typeOfBusinessArray = Object.values(TypeOfBusiness)
  .filter((code) => code !== TypeOfBusiness.Unknown)
  .map((value) => ({ value, label: businesses.translate(value) ?? value }));

/** The jobs that can be chosen in an industry; none before there is one. */
export function getVocabularyJobTitleArray(typeOfBusiness: string) {
  const titles = new UserJobTitleTranslator();
  return new UserJobTitlesSelector()
    .select(typeOfBusiness)
    .filter((code) => code !== SystemJobs.Unknown)
    .map((value) => ({ value, label: titles.translate(typeOfBusiness, value) }));
}

/** Where a person without an employer can have their money from. */
export function sourcesOfIncome(employmentType: string) {
  const sources = new UserSourceOfIncomeTranslator();
  return new UserSourceOfIncomeSelector()
    .select(employmentType)
    .map((value) => ({ value, label: sources.translate(value) ?? value }));
}
