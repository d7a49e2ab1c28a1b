import { act, screen, waitFor } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import type { UserProfile } from '@/api/records/user';
import { VerificationFooter } from '@/containers/markets/verification_footer';
import { appStore } from '@/stores';
import { setAppState } from '../../../test/app_state';
import { openScreen } from '../../../test/open_screen';
import { useAccount } from './use_account';

const app = openScreen();

/** Verification levels as the engine sends them. */
const [NOT_VERIFIED, VERIFIED] = [0, 2];

const Markets = observer(() => {
  useAccount();
  return <VerificationFooter userData={appStore.userStore.userData} />;
});

const done: Partial<UserProfile> = {
  appropriatenessQuestionnaireStatus: 'COMPLETED',
  verificationTicket: { status: 'VERIFIED', verificationResults: [{}] },
};

test.each<[string, Partial<UserProfile>, RegExp]>([
  [
    'a notice about the verification',
    { verificationTicket: { status: 'PENDING', verificationResults: [{}] } },
    /verif/i,
  ],
  ['a notice about a locked account', { appropriatenessQuestionnaireStatus: 'FAILED' }, /locked/],
])('hides %s if it no longer applies when the app returns to the foreground', async (_, before, notice) => {
  const { control } = app.exchange;
  control.profile('emma', { ...done, ...before });
  await app.signIn('emma');
  const { unmount } = app.show(<Markets />);
  await screen.findByText(notice);

  setAppState('background');
  control.profile('emma', done);
  setAppState('active');
  await waitFor(() => expect(screen.queryByText(notice)).not.toBeOnTheScreen());
  unmount();
  act(() => app.signOut()); // Signs out, so that responses to pending requests are ignored.
});

test('reloads the verification level when the app returns to the foreground', async () => {
  await app.signIn('olivia');
  const { unmount } = app.show(<Markets />);
  const { userStore } = appStore;
  const isKnown = () => waitFor(() => expect(userStore.verificationLevel).toBe(VERIFIED));
  await isKnown();
  setAppState('background');
  act(() => userStore.setVerificationLevel(NOT_VERIFIED));
  setAppState('active');
  await isKnown();
  unmount();
  act(() => app.signOut());
});
