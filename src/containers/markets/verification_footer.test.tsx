import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Linking } from 'react-native';
import type { UserProfile } from '@/api/records/user';
import { enabledPolicies } from '@/config/enabled_policies';
import { URLS } from '@/config/urls';
import { VerificationFooter } from './verification_footer';

const open = jest.fn();
jest.spyOn(Linking, 'openURL').mockImplementation(async (url) => open(url));

const done = { appropriatenessQuestionnaireStatus: 'COMPLETED', verificationTicket: { status: 'VERIFIED' } };
const failed = { ...done, appropriatenessQuestionnaireStatus: 'FAILED' };
const overdue = { userInfoCheckedAt: dayjs().subtract(1, 'year').subtract(1, 'day').toISOString() };
const withNewPolicies = { unacknowledgedPolicies: ['PRIVACY_POLICY'] };
const inAdminReview = { ...done, appropriatenessQuestionnaireStatus: 'ADMIN_REVIEW' };
const vulnerable = { ...done, verificationTicket: { status: 'VERIFIED', potentiallyVulnerable: true } };
const vulnerableInReview = { verificationTicket: { status: 'PROCESSING', potentiallyVulnerable: true } };

const renderFooter = (user: object | null) =>
  render(
    <NavigationContext.Provider value={{ navigate: open } as never}>
      <VerificationFooter userData={user as UserProfile | null} />
    </NavigationContext.Provider>,
  );

beforeEach(() => open.mockClear());

test.each([
  [null, /brief assessment/, ['VerifyIdentity']],
  [{ ...failed, ...overdue }, /temporarily locked/, [URLS.questionnaire]],
  [
    { ...done, ...overdue, ...withNewPolicies },
    /review is past due/,
    ['PersonalInformation', { yearlyCheck: true }],
  ],
  [
    { ...done, ...withNewPolicies },
    /agree to the policy/,
    ['PolicyDisclaimer', { policies: enabledPolicies }],
  ],
  [
    { ...inAdminReview, ...withNewPolicies },
    /agree to the policy/,
    ['PolicyDisclaimer', { policies: enabledPolicies }],
  ],
])(
  'shows what prevents the user from trading, and opens the right screen on a press: profile %j, message %p, screen %j',
  async (user, text, target) => {
    renderFooter(user);
    expect(screen.getByText(text)).toBeTruthy();
    await act(async () => fireEvent.press(screen.getByRole('button')));
    expect(open.mock.calls).toEqual([target]);
  },
);

test.each([
  [{ ...failed, ...vulnerableInReview }, /temporarily locked/],
  [{ ...done, ...vulnerableInReview }, /submitted for review/],
  [vulnerable, /submitted for review/],
  [{ ...vulnerable, ...withNewPolicies }, /submitted for review/],
  [inAdminReview, 'Your answers are under review'],
])('shows a message without a button if the user can only wait: profile %j, message %p', (user, text) => {
  renderFooter(user);
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});

test('asks unverified users in a dialog whether to start the identity verification, and shows nothing to verified users', async () => {
  jest.useFakeTimers();
  const { unmount } = renderFooter({ ...done, verificationTicket: { status: 'PENDING' } });
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(open).not.toHaveBeenCalled();
  await act(async () => fireEvent.press(screen.getByText('Verify identity')));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(open.mock.calls).toEqual([['VerifyIdentity']]);

  unmount();
  renderFooter(done);
  expect(screen.toJSON()).toBeNull();
});
