import type { EmploymentType } from '@/api/enums/user';
import type { UserOccupation, UserProfile } from '@/api/records/user';
import { withEmploymentType } from '@/shared/people/personal_data/occupation/occupation_record';
import { i18n } from '@/translations';
import { PersonalInformationTab } from './personal_information_tab';
import { createProfileDraft, editDraft, getPhoneToSend, type ProfileDraft } from './profile_draft';
import { findFirstProblem } from './profile_problem';

const retired: UserOccupation = { employmentType: 'RETIRED', sourceOfIncome: 'PENSION' };
const unasked = { employmentType: 'EMPLOYED', employerName: null } as never as UserOccupation;
const empty = { employmentType: 'EMPLOYED', employerName: '', typeOfBusiness: '', jobTitle: '' } as never;

test.each<[string, UserOccupation, EmploymentType[], string]>([
  ['starts a job', retired, ['EMPLOYED'], 'Type of business is required'],
  ['goes back to school', retired, ['STUDENT'], 'Source of income is required'],
  ['was never asked for a source of income', { employmentType: 'RETIRED' }, [], ''],
  [
    'selects a different employment type and then the original one again',
    retired,
    ['SELF_EMPLOYED', 'RETIRED'],
    '',
  ],
  ['was never asked for an employer and changes nothing', unasked, [], ''],
  ['has only empty strings in the stored occupation and changes nothing', empty, [], ''],
  ['selects the current employment type again', unasked, ['EMPLOYED'], ''],
])('validates the occupation of a user who %s', (_, occupation, choices, shown) => {
  const user = { occupation } as UserProfile;
  const draft = createProfileDraft(user);
  const chosen = choices.reduce(withEmploymentType, draft.occupation);
  const problem = findFirstProblem([PersonalInformationTab.additional], { ...draft, occupation: chosen });
  expect(i18n.t(problem?.text ?? '')).toBe(shown);
});

const getPhoneProblem = (draft: ProfileDraft) =>
  i18n.t(findFirstProblem([PersonalInformationTab.personal], draft)?.text ?? '');

test('accepts an unchanged phone number from outside North America', () => {
  const draft = createProfileDraft({ phoneNumber: '+44 20 7946 0958' } as UserProfile);
  expect(getPhoneToSend(draft)).toBe('+44 20 7946 0958');
  expect(getPhoneProblem(draft)).toBe('');
});

const changePhone = (phoneNumber: string) =>
  editDraft(createProfileDraft({ phoneNumber: '+14165550134' } as UserProfile), 'phone', { phoneNumber });

test.each([
  ['(604) 555-0199', '+16045550199'],
  ['604 555 019', '+1604555019'],
  ['', '+1'],
  ['+44 20 7946 0958', '+44 20 7946 0958'],
  ['+44', '+44'],
])('formats the entered phone number %j as %j', (typed, sent) => {
  expect(getPhoneToSend(changePhone(typed))).toBe(sent);
});

test.each([
  ['(604) 555-0199', ''],
  ['604 555 019', 'Invalid phone number'],
  ['', 'This field is required'],
  ['+44 20 7946 0958', ''],
  ['+44', 'Invalid phone number'],
])('validates the entered phone number %j (expected error: %j)', (typed, shown) => {
  expect(getPhoneProblem(changePhone(typed))).toBe(shown);
});
