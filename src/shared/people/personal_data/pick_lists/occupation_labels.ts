import { UserJobTitleTranslator } from 'domain_vocabulary/job_translators';
import type { AccountPurpose, UserOccupation } from '@/api/records/user';
import { humanizeCode } from './humanize_code';
import { labelOrWords } from './label_of';
import { getVocabularySourceOfIncomeArray, typeOfBusinessArray } from './occupation_lists';
import { accountType, employmentType } from './tiles';

type Answers = { [Name in keyof UserOccupation]?: UserOccupation[Name] | '' } & {
  accountType?: AccountPurpose;
};

/** The labels under which the answers were picked, also of those that can't be picked any more. */
export const occupationLabels = (answers: Answers) => ({
  accountType: labelOrWords(accountType, answers.accountType).replaceAll('\n', ' '),
  employmentType: labelOrWords(employmentType, answers.employmentType),
  typeOfBusiness: labelOrWords(typeOfBusinessArray, answers.typeOfBusiness),
  jobTitle: jobLabel(answers),
  sourceOfIncome: labelOrWords(getVocabularySourceOfIncomeArray(), answers.sourceOfIncome),
});

function jobLabel({ typeOfBusiness, jobTitle }: Answers) {
  const title = new UserJobTitleTranslator().translate(typeOfBusiness, jobTitle);
  return title && title !== jobTitle ? title : humanizeCode(jobTitle);
}
