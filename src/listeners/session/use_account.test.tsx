import { act, screen, waitFor } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { AppState, type AppStateStatus } from 'react-native';
import type { UserProfile } from '@/api/records/user';
import { VerificationFooter } from '@/containers/markets/verification_footer/verification_footer';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { useAccount } from './use_account';

const app = openScreen();

/** The engine's levels. */
const [NOT_VERIFIED, VERIFIED] = [0, 2];

const listeners = new Set<(state: AppStateStatus) => void>();
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) } as never;
});

const turn = (state: AppStateStatus) =>
  act(() => {
    AppState.currentState = state;
    for (const listener of listeners) listener(state);
  });

const Markets = observer(() => {
  useAccount();
  return <VerificationFooter userData={appStore.userStore.userData} />;
});

const done: Partial<UserProfile> = {
  appropriatenessQuestionnaireStatus: 'COMPLETED',
  verificationTicket: { status: 'VERIFIED', verificationResults: [{}] },
};

test.each<[string, Partial<UserProfile>, RegExp]>([
  ['verified', { verificationTicket: { status: 'PENDING', verificationResults: [{}] } }, /verif/i],
  ['unlocked', { appropriatenessQuestionnaireStatus: 'FAILED' }, /locked/],
])('who was %s while the app was away sees it on return', async (_, before, notice) => {
  const { control } = app.exchange;
  control.profile('emma', { ...done, ...before });
  await app.signIn('emma');
  const { unmount } = app.show(<Markets />);
  await screen.findByText(notice);

  turn('background');
  control.profile('emma', done);
  turn('active');
  await waitFor(() => expect(screen.queryByText(notice)).not.toBeOnTheScreen());
  unmount();
  act(() => app.signOut()); // what is still being read concerns nobody
});

test('so does whom the engine did not know yet', async () => {
  await app.signIn('olivia');
  const { unmount } = app.show(<Markets />);
  const { userStore } = appStore;
  const isKnown = () => waitFor(() => expect(userStore.verificationLevel).toBe(VERIFIED));
  await isKnown();
  turn('background');
  act(() => userStore.setVerificationLevel(NOT_VERIFIED));
  turn('active');
  await isKnown();
  unmount();
  act(() => app.signOut());
});
