import {
  UserEmploymentTypeTranslator,
  UserJobTitlesSelector,
  UserJobTitleTranslator,
  type UserOccupation,
  UserOccupationFormatter,
  UserSourceOfIncomeSelector,
  UserSourceOfIncomeTranslator,
  UserTypeOfBusinessTranslator,
} from 'domain_vocabulary';

it.each([
  ['ACCOUNTING', 'TAX_ASSESSMENT_AND_COLLECTIONS_OFFICER', 'Tax Assessment and Collections Officer'],
  ['ACCOUNTING', 'CHIEF_FINANCIAL_OFFICER', 'Chief Financial Officer (CFO)'],
  ['ACCOUNTING', 'ADMINISTRATIVE_ASSISTANT_OR_SECRETARY', 'Administrative Assistant/Secretary'],
  // Administrative assistants have a different title in agriculture than in accounting.
  [
    'AGRICULTURE_AND_FARMING',
    'ADMINISTRATIVE_ASSISTANT_OR_SECRETARY',
    'Administrative Assistant or Secretary',
  ],
  ['BUSINESS_MANAGEMENT', 'CHIEF_OR_SENIOR_EXECUTIVE', 'Chief or Senior Executive'],
  ['RETAIL_AND_BUSINESS_DEVELOPMENT', 'CHIEF_OR_SENIOR_EXECUTIVE', 'Chief Or Senior Executive'],
  // Some codes are misspelled or abbreviated, but their titles must be correct.
  ['GOVERNMENT_AND_DIPLOMATIC', 'HEAD_OF_AGOVERNMENT_AGENCY', 'Head of a Government Agency'],
  ['QUALITY_ASSURANCE_AND_SAFETY', 'ISOCERTIFIED_AGENT', 'ISO Certified Agent'],
  [
    'SKILLED_TRADES_MAINTENANCE_AND_REPAIR',
    'TOOL_AND_DIE_MAKER_OR_CNC_OPERATOR',
    'Tool and Die Maker or CNC Operator',
  ],
  ['PROJECT_AND_PROGRAM_MANAGEMENT', 'IT_PROJECT_MANAGER', 'IT Project Manager'],
  // Jobs that users can no longer choose still have titles.
  ['BUILDING_CONSTRUCTION', 'GENERAL_LABOURER', 'General Laborer'],
  // Unknown codes are returned unchanged. This must include "constructor", which is a property of every JavaScript
  // object.
  ['ACCOUNTING', 'ARCHITECT', 'ARCHITECT'],
  ['UNKNOWN', 'ACCOUNTANT', 'ACCOUNTANT'],
  ['accounting', 'ACCOUNTANT', 'ACCOUNTANT'],
  ['ACCOUNTING', undefined, undefined],
  ['ACCOUNTING', 'constructor', 'constructor'],
  ['constructor', 'name', 'name'],
])('in the industry %s, translates the job %s to "%s"', (industry, job, title) => {
  expect(new UserJobTitleTranslator().translate(industry, job)).toBe(title);
});

it('offers the jobs of an industry, except those that users can no longer choose', () => {
  const select = (industry?: string) => new UserJobTitlesSelector().select(industry);
  expect(select('BUILDING_CONSTRUCTION')).toHaveLength(61);
  expect(select('BUILDING_CONSTRUCTION')).not.toContain('GENERAL_LABOURER');
  expect(select('EDUCATION_AND_TRAINING')).toContain('TEACHERS_AID_OR_ASSISTANT');
  expect(select('EDUCATION_AND_TRAINING')).not.toContain('TEACHERS_AID');
  expect(['UNKNOWN', '', undefined, 'BuildingConstruction', 'constructor'].flatMap(select)).toEqual([]);
});

it('offers sources of income only for employment types without an employer', () => {
  const selector = new UserSourceOfIncomeSelector();
  selector.select('HOMEMAKER').pop(); // Changing a returned list must not change the lists that are returned later.
  expect(selector.select('HOMEMAKER')).toHaveLength(10);
  expect([...selector.select('EMPLOYED'), ...selector.select('SELF_EMPLOYED')]).toEqual([]);
});

it('translates sources of income, industries and employment types', () => {
  const income = new UserSourceOfIncomeTranslator();
  const industry = new UserTypeOfBusinessTranslator();
  expect([income.translate('INSURANCE'), industry.translate('INSURANCE')]).toEqual([
    'Inheritance',
    'Insurance',
  ]);
  expect([income.translate('PART_TIME_JOB'), income.translate('SALE_OF_ASSETS')]).toEqual([
    'Part-time Job',
    'Sale of Assets',
  ]);
  expect([income.translate('toString'), new UserEmploymentTypeTranslator().translate('employed')]).toEqual([
    undefined,
    undefined,
  ]);
  expect(['UNKNOWN', 'Fishing', 'toString'].map((code) => industry.translate(code))).toEqual([
    'UNKNOWN',
    'Fishing',
    'toString',
  ]);
});

it.each<[UserOccupation | undefined, string | undefined]>([
  [
    {
      employmentType: 'SELF_EMPLOYED',
      typeOfBusiness: 'ACCOUNTING',
      employerName: 'Maple Books',
      jobTitle: 'ACCOUNTANT',
    },
    'Self Employed, Accounting, Maple Books, Accountant',
  ],
  [
    {
      employmentType: 'EMPLOYED',
      typeOfBusiness: 'UNKNOWN',
      legacyTypeOfBusiness: 'Fishing',
      employerName: 'Maple Boats',
      jobTitle: 'UNKNOWN',
      legacyJobTitle: 'Skipper',
    },
    'Employed, Fishing, Maple Boats, Skipper',
  ],
  [{ employmentType: 'EMPLOYED', typeOfBusiness: 'LEGAL', jobTitle: 'JUDGE' }, 'Employed, Legal, Judge'],
  [{ employmentType: 'HOMEMAKER', sourceOfIncome: 'INSURANCE' }, 'Homemaker, source of income: Inheritance'],
  [
    { employmentType: 'RETIRED', sourceOfIncome: 'OTHER', otherSourceOfIncome: 'rental flat' },
    'Retired, source of income: rental flat',
  ],
  [{ employmentType: 'STUDENT' }, 'Student'],
  [{ employerName: 'Maple Books' }, ''],
  [undefined, undefined],
])('formats the occupation %j', (occupation, line) => {
  expect(new UserOccupationFormatter().format(occupation)).toBe(line);
});
