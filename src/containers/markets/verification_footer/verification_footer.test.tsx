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
const unread = { unacknowledgedPolicies: ['PRIVACY_POLICY'] };
const judged = { ...done, appropriatenessQuestionnaireStatus: 'ADMIN_REVIEW' };
const watched = { ...done, verificationTicket: { status: 'VERIFIED', potentiallyVulnerable: true } };
const reviewed = { verificationTicket: { status: 'PROCESSING', potentiallyVulnerable: true } };

const draw = (user: object | null) =>
  render(
    <NavigationContext.Provider value={{ navigate: open } as never}>
      <VerificationFooter userData={user as UserProfile | null} />
    </NavigationContext.Provider>,
  );

beforeEach(() => open.mockClear());

test.each([
  [null, /brief assessment/, ['VerifyIdentity']],
  [{ ...failed, ...overdue }, /temporarily locked/, [URLS.questionnaire]],
  [{ ...done, ...overdue, ...unread }, /review is past due/, ['PersonalInformation', { yearlyCheck: true }]],
  [{ ...done, ...unread }, /agree to the policy/, ['PolicyDisclaimer', { policies: enabledPolicies }]],
  [{ ...judged, ...unread }, /agree to the policy/, ['PolicyDisclaimer', { policies: enabledPolicies }]],
])('a person with %j reads %p and is led to %j', async (user, text, target) => {
  draw(user);
  expect(screen.getByText(text)).toBeTruthy();
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(open.mock.calls).toEqual([target]);
});

test.each([
  [{ ...failed, ...reviewed }, /temporarily locked/],
  [{ ...done, ...reviewed }, /submitted for review/],
  [watched, /submitted for review/],
  [{ ...watched, ...unread }, /submitted for review/],
  [judged, 'Your answers are under review'],
])('a person with %j reads %p and can only wait', (user, text) => {
  draw(user);
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});

test('whoever is only unverified is asked first; whoever has done all sees nothing', async () => {
  jest.useFakeTimers();
  const { unmount } = draw({ ...done, verificationTicket: { status: 'PENDING' } });
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(open).not.toHaveBeenCalled();
  await act(async () => fireEvent.press(screen.getByText('Verify identity')));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(open.mock.calls).toEqual([['VerifyIdentity']]);

  unmount();
  draw(done);
  expect(screen.toJSON()).toBeNull();
});
