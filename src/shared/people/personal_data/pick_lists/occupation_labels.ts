/*
 * Turns the stored codes of a user's occupation and account purpose into text for display. Most
 * answers are looked up in the same lists from which users choose, and a code that isn't in its
 * list becomes words. Job titles go through the translator instead, because their label depends on
 * the industry.
 */
import { UserJobTitleTranslator } from 'domain_vocabulary/job_translators';
import type { AccountPurpose, UserOccupation } from '@/api/records/user';
import { humanizeCode } from '@/utils/humanize_code';
import { getLabelOrWords } from './get_label';
import { getVocabularySourceOfIncomeArray, typeOfBusinessArray } from './occupation_lists';
import { accountType, employmentType } from './tiles';

type Answers = { [Name in keyof UserOccupation]?: UserOccupation[Name] | '' } & {
  accountType?: AccountPurpose;
};

/** Returns the labels of the user's answers, including answers that can no longer be chosen. */
export const getOccupationLabels = (answers: Answers) => ({
  accountType: getLabelOrWords(accountType, answers.accountType).replaceAll('\n', ' '),
  employmentType: getLabelOrWords(employmentType, answers.employmentType),
  typeOfBusiness: getLabelOrWords(typeOfBusinessArray, answers.typeOfBusiness),
  jobTitle: getJobLabel(answers),
  sourceOfIncome: getLabelOrWords(getVocabularySourceOfIncomeArray(), answers.sourceOfIncome),
});

/**
 * Asks the translator rather than the list of offered jobs, so "GOVERNMENT_EMPLOYEE" still gives
 * "Government Employee". No title, or the code itself returned unchanged, counts as unknown:
 * "ICE_CUTTER" becomes "Ice cutter".
 */
function getJobLabel({ typeOfBusiness, jobTitle }: Answers) {
  const title = new UserJobTitleTranslator().translate(typeOfBusiness, jobTitle);
  return title && title !== jobTitle ? title : humanizeCode(jobTitle);
}
