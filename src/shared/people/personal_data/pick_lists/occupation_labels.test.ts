/*
 * Checks that `getOccupationLabels` turns stored codes back into the labels that users saw in the
 * pick lists. The first test walks through the lists themselves, so a new entry is covered without
 * a change here. The table after it covers codes that these lists can't confirm, such as unknown
 * codes and a missing answer.
 */
import { getOccupationLabels } from './occupation_labels';
import { getSourcesOfIncome, getVocabularyJobTitleArray, typeOfBusinessArray } from './occupation_lists';
import { accountType, employmentType } from './tiles';

type Labels = ReturnType<typeof getOccupationLabels>;
type Answers = { [Name in keyof Labels]?: string };

/**
 * The cast lets a test pass codes outside the declared types, such as "ICE_CUTTER".
 */
const labelsOf = (answers: Answers) =>
  getOccupationLabels(answers as Parameters<typeof getOccupationLabels>[0]);

test('shows every stored answer with the same label as in the list from which the user chose it', () => {
  const read = (name: keyof Labels, items: { value: string; label: string }[], others?: Answers) => {
    const labels = items.map(({ value }) => labelsOf({ ...others, [name]: value })[name]);
    // A list label may contain line breaks for its tile, but the stored answer is shown on one
    // line.
    expect(labels).toEqual(items.map(({ label }) => label.replaceAll('\n', ' ')));
  };
  read('accountType', accountType);
  read('employmentType', employmentType);
  for (const { value } of employmentType) read('sourceOfIncome', getSourcesOfIncome(value));
  read('typeOfBusiness', typeOfBusinessArray);
  // A job title is looked up within its industry, so each list of jobs is read together with the
  // industry it belongs to.
  for (const { value } of typeOfBusinessArray)
    read('jobTitle', getVocabularyJobTitleArray(value), { typeOfBusiness: value });
});

test.each<[string, keyof Labels, Answers, string]>([
  ['the label of "INSURANCE"', 'sourceOfIncome', { sourceOfIncome: 'INSURANCE' }, 'Inheritance'],
  [
    'the label of a job that can no longer be chosen',
    'jobTitle',
    { typeOfBusiness: 'GOVERNMENT_AND_DIPLOMATIC', jobTitle: 'GOVERNMENT_EMPLOYEE' },
    'Government Employee',
  ],
  [
    'words for an unknown purpose of the account',
    'accountType',
    { accountType: 'LONG_TERM_SAVINGS' },
    'Long term savings',
  ],
  [
    'words for an unknown job',
    'jobTitle',
    { typeOfBusiness: 'UNKNOWN', jobTitle: 'ICE_CUTTER' },
    'Ice cutter',
  ],
  ['an empty string for a missing answer', 'sourceOfIncome', {}, ''],
])('displays a stored answer as %s', (_, name, answers, label) => {
  expect(labelsOf(answers)[name]).toBe(label);
});
