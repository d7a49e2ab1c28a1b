import type { EmploymentType } from '@/api/enums/user';
import type { UserOccupation, UserProfile } from '@/api/records/user';
import { withEmploymentType } from '@/shared/people/personal_data/occupation/occupation_record';
import { i18n } from '@/translations';
import { PersonalInformationTab } from './personal_information_tab';
import { draftOf, edit, sentPhoneOf } from './profile_draft';
import { firstProblem } from './profile_problem';

const retired: UserOccupation = { employmentType: 'RETIRED', sourceOfIncome: 'PENSION' };
const unasked = { employmentType: 'EMPLOYED', employerName: null } as never as UserOccupation;

test.each<[string, UserOccupation, EmploymentType[], string]>([
  ['takes a job', retired, ['EMPLOYED'], 'Type of business is required'],
  ['goes back to school', retired, ['STUDENT'], 'Source of income is required'],
  ['was never asked what they live on', { employmentType: 'RETIRED' }, [], ''],
  ['only looks at the list', retired, ['SELF_EMPLOYED', 'RETIRED'], ''],
  ['was never asked about their job, and changes nothing', unasked, [], ''],
  ['says the same as before', unasked, ['EMPLOYED'], ''],
])('a person who %s', (_, occupation, choices, shown) => {
  const user = { occupation } as UserProfile;
  const draft = draftOf(user);
  const chosen = choices.reduce(withEmploymentType, draft.occupation);
  const problem = firstProblem([PersonalInformationTab.Additional], { ...draft, occupation: chosen });
  expect(i18n.t(problem?.text ?? '')).toBe(shown);
});

test.each([
  ['+44 20 7946 0958', undefined, '+44 20 7946 0958', ''], // stored long ago
  ['+14165550134', '(604) 555-0199', '+16045550199', ''],
  ['+14165550134', '604 555 019', '+1604555019', 'Invalid phone number'],
  ['+14165550134', '', '+1', 'This field is required'],
  ['+14165550134', '+44 20 7946 0958', '+44 20 7946 0958', ''],
  ['+14165550134', '+44', '+44', 'Invalid phone number'],
])('the number %s, edited to %j, goes out as %s and says "%s"', (phoneNumber, typed, sent, shown) => {
  const user = { phoneNumber } as UserProfile;
  const stored = draftOf(user);
  const draft = typed === undefined ? stored : edit(stored, 'phone', { phoneNumber: typed });
  expect(sentPhoneOf(draft)).toBe(sent);
  expect(i18n.t(firstProblem([PersonalInformationTab.Personal], draft)?.text ?? '')).toBe(shown);
});
