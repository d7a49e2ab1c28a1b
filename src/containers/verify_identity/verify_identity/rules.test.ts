import dayjs from 'dayjs';
import type { UserProfile } from '@/api/records/user';
import { isOfAge, needsTrustedContact } from './ages';
import { type Answers, createAnswers, createVerifyRequest, isStepComplete } from './answers';
import { findStart, type Start } from './start_rule';
import { VerifyStep } from './verify_step';

const ADDRESS = {
  country: 'Canada',
  countryCode: 'CA',
  province: 'ON',
  city: 'Toronto',
  postalCode: 'M5V 2T6',
  street: 'King St W',
  building: '100',
  unit: '12',
};
const FULL: Answers = {
  ...createAnswers(null),
  firstName: ' Mary Ann ',
  lastName: 'Roy',
  dob: '1990-03-05',
  address: { ...ADDRESS, address: '100 King St W, Toronto', unverified: true },
  phoneDigits: '(416) 555-0134',
  employerName: 'Harbour School',
  typeOfBusiness: 'EDUCATION_AND_TRAINING',
  jobTitle: 'TRANSLATOR',
  annualIncome: 'MORE_THAN_200k',
  netAssets: 'LESS_THAN_100K',
  netFinancialAssets: 'MORE_THAN_5M',
};
const REQUEST = {
  accountType: 'INVESTING_IN_DIGITAL_CURRENCY',
  address: { residentialAddress: '12, 100, King St W, Toronto, ON, M5V 2T6, Canada', ...ADDRESS },
  code: '123456',
  dob: '1990-03-05',
  firstName: 'Mary Ann',
  lastName: 'Roy',
  middleName: '',
  occupation: {
    employmentType: 'EMPLOYED',
    employerName: 'Harbour School',
    jobTitle: 'TRANSLATOR',
    typeOfBusiness: 'EDUCATION_AND_TRAINING',
  },
  phoneNumber: '+14165550134',
  platformReference: { platformReferenceType: 'Reddit' },
  sin: '',
  netAnnualIncomeValue: 'MORE_THAN_200k',
  netAssetsValue: 'LESS_THAN_100K',
  netFinancialAssetsValue: 'MORE_THAN_5M',
};
const retired = { employmentType: 'RETIRED', sourceOfIncome: 'PENSION' } as const;

test.each<[string, Partial<Answers>, object]>([
  ['all answers', {}, REQUEST],
  [
    'an address without a unit number',
    { address: { ...FULL.address, unit: '' } },
    {
      ...REQUEST,
      address: { ...ADDRESS, unit: '', residentialAddress: '100, King St W, Toronto, ON, M5V 2T6, Canada' },
    },
  ],
  ['a pension, and without an employer that no longer applies', retired, { ...REQUEST, occupation: retired }],
])('creates the verification request with %s', (_, change, expected) => {
  expect(JSON.parse(JSON.stringify(createVerifyRequest({ ...FULL, ...change }, '123456')))).toEqual(expected);
});

test("omits income and assets from the verification request if the user hasn't chosen them", () => {
  const body = JSON.stringify(createVerifyRequest(createAnswers(null)));
  expect(body).not.toMatch(/netAnnual|netAssets|netFinancial/);
  expect(body).toContain('"code":""');
});

test.each<[VerifyStep, Partial<Answers>]>([
  [VerifyStep.Name, { lastName: ' ' }],
  [VerifyStep.Date, { dob: '' }],
  // An address that was typed by hand is incomplete. The user must choose an address from the search results.
  [VerifyStep.UserAddress, { address: ADDRESS }],
  [VerifyStep.UserAddress, { address: { ...FULL.address, countryCode: '' } }],
  [VerifyStep.Phone, { phoneDigits: '' }],
  [VerifyStep.AdditionalInformation, { employmentType: 'SELF_EMPLOYED', employerName: ' ' }],
  [VerifyStep.AdditionalInformation, { jobTitle: '' }],
  [VerifyStep.AdditionalInformation, { employmentType: 'STUDENT' }],
  [VerifyStep.FinancialInformation, { netAssets: '' }],
])('treats verification step %i as incomplete if all answers are valid except %j', (step, missing) => {
  expect(isStepComplete(step, FULL)).toBe(true);
  expect(isStepComplete(step, { ...FULL, ...missing })).toBe(false);
});

const today = dayjs('2027-03-05T00:30');

test.each([
  ['2008-03-05', 'BC', true],
  ['2008-03-06', 'BC', false],
  ['2008-03-06', 'ON', true],
  ['2009-03-05', 'QC', true],
  ['2009-03-06', 'QC', false],
  ['2009-03-06', 'NY', true],
])('checks whether a user born on %s is old enough for an account in %s: %p', (dob, province, expected) => {
  expect(isOfAge(dob, province, today)).toBe(expected);
});

test("requires a trusted contact from the user's 60th birthday", () => {
  expect(needsTrustedContact('1967-03-05', today)).toBe(true);
  expect(needsTrustedContact('1967-03-06', today)).toBe(false);
  expect(needsTrustedContact(undefined, today)).toBe(false);
});

const user = (status: string, assessment?: string, more: Partial<UserProfile> = {}) =>
  ({
    verificationTicket: { status, verificationResults: [{}] },
    appropriatenessQuestionnaireStatus: assessment,
    dob: '1990-03-05',
    ...more,
  }) as UserProfile;

test.each<[Start, string, UserProfile | null]>([
  [VerifyStep.Name, 'a missing user record', null],
  [VerifyStep.Name, 'a new user', user('PENDING', 'PENDING', { verificationTicket: { status: 'PENDING' } })],
  [VerifyStep.TrustedContact, 'a user over 60', user('PENDING', 'PENDING', { dob: '1950-01-01' })],
  [
    VerifyStep.Questionnaire,
    'a user over 60 with a trusted contact',
    user('PENDING', 'PENDING', { dob: '1950-01-01', totalTrustedContacts: 1 }),
  ],
  [VerifyStep.Questionnaire, 'a user who has sent the answers', user('PENDING', 'PENDING')],
  [VerifyStep.Questionnaire, 'a user without an assessment status', user('VERIFIED')],
  ['documents', 'a user who has passed the assessment', user('PENDING', 'COMPLETED')],
  ['documents', 'a user whose documents were rejected', user('REJECTED', 'COMPLETED')],
  ['verified', 'a user who has completed all steps', user('VERIFIED', 'COMPLETED')],
  ['documents', 'a user whose assessment is under review', user('PENDING', 'ADMIN_REVIEW')],
  ['under_review', 'a verified user whose assessment is under review', user('VERIFIED', 'ADMIN_REVIEW')],
  ['failed', 'a user who has failed the assessment', user('PENDING', 'FAILED')],
])('decides where the verification continues: %p for %s', (expected, _, record) => {
  expect(findStart(record)).toBe(expected);
});
