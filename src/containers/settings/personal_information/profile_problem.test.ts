import type { EmploymentType } from '@/api/enums/user';
import type { UserOccupation, UserProfile } from '@/api/records/user';
import { withEmploymentType } from '@/shared/people/personal_data/occupation/occupation_record';
import { i18n } from '@/translations';
import { PersonalInformationTab } from './personal_information_tab';
import { createProfileDraft, editDraft, getPhoneToSend } from './profile_draft';
import { findFirstProblem } from './profile_problem';

const retired: UserOccupation = { employmentType: 'RETIRED', sourceOfIncome: 'PENSION' };
const unasked = { employmentType: 'EMPLOYED', employerName: null } as never as UserOccupation;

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
  ['selects the current employment type again', unasked, ['EMPLOYED'], ''],
])('shows which occupation field is missing, if any, to a user who %s', (_, occupation, choices, shown) => {
  const user = { occupation } as UserProfile;
  const draft = createProfileDraft(user);
  const chosen = choices.reduce(withEmploymentType, draft.occupation);
  const problem = findFirstProblem([PersonalInformationTab.Additional], { ...draft, occupation: chosen });
  expect(i18n.t(problem?.text ?? '')).toBe(shown);
});

test.each([
  ['+44 20 7946 0958', undefined, '+44 20 7946 0958', ''], // a stored number from outside North America is valid
  ['+14165550134', '(604) 555-0199', '+16045550199', ''],
  ['+14165550134', '604 555 019', '+1604555019', 'Invalid phone number'],
  ['+14165550134', '', '+1', 'This field is required'],
  ['+14165550134', '+44 20 7946 0958', '+44 20 7946 0958', ''],
  ['+14165550134', '+44', '+44', 'Invalid phone number'],
])(
  'when the user changes the phone number %s to %j, formats it as %s and shows the error "%s"',
  (phoneNumber, typed, sent, shown) => {
    const user = { phoneNumber } as UserProfile;
    const stored = createProfileDraft(user);
    const draft = typed === undefined ? stored : editDraft(stored, 'phone', { phoneNumber: typed });
    expect(getPhoneToSend(draft)).toBe(sent);
    expect(i18n.t(findFirstProblem([PersonalInformationTab.Personal], draft)?.text ?? '')).toBe(shown);
  },
);
