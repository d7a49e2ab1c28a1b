import { occupationLabels } from './occupation_labels';
import { getVocabularyJobTitleArray, sourcesOfIncome, typeOfBusinessArray } from './occupation_lists';
import { accountType, employmentType } from './tiles';

type Labels = ReturnType<typeof occupationLabels>;
type Answers = { [Name in keyof Labels]?: string };

const labelsOf = (answers: Answers) => occupationLabels(answers as Parameters<typeof occupationLabels>[0]);

test('every choice reads afterwards as it read when it was picked', () => {
  const read = (name: keyof Labels, items: { value: string; label: string }[], others?: Answers) => {
    const labels = items.map(({ value }) => labelsOf({ ...others, [name]: value })[name]);
    expect(labels).toEqual(items.map(({ label }) => label.replaceAll('\n', ' ')));
  };
  read('accountType', accountType);
  read('employmentType', employmentType);
  for (const { value } of employmentType) read('sourceOfIncome', sourcesOfIncome(value));
  read('typeOfBusiness', typeOfBusinessArray);
  for (const { value } of typeOfBusinessArray)
    read('jobTitle', getVocabularyJobTitleArray(value), { typeOfBusiness: value });
});

test.each<[string, keyof Labels, Answers, string]>([
  ['the label of "INSURANCE"', 'sourceOfIncome', { sourceOfIncome: 'INSURANCE' }, 'Inheritance'],
  [
    'that of a job which is no longer offered',
    'jobTitle',
    { typeOfBusiness: 'GOVERNMENT_AND_DIPLOMATIC', jobTitle: 'GOVERNMENT_EMPLOYEE' },
    'Government Employee',
  ],
  [
    'words for a purpose that no list knows',
    'accountType',
    { accountType: 'LONG_TERM_SAVINGS' },
    'Long term savings',
  ],
  ['words for such a job', 'jobTitle', { typeOfBusiness: 'UNKNOWN', jobTitle: 'ICE_CUTTER' }, 'Ice cutter'],
  ['nothing where nothing was asked', 'sourceOfIncome', {}, ''],
])('a record shows %s', (_, name, answers, label) => {
  expect(labelsOf(answers)[name]).toBe(label);
});
