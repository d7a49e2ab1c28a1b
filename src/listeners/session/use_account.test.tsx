import { act, screen, waitFor } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { AppState, type AppStateStatus } from 'react-native';
import { openScreen } from '../../../test/open_screen';

const app = openScreen(
  async () => ({
    ...(await import('./use_account')),
    ...(await import('@/containers/markets/verification_footer/verification_footer')),
  }),
  { as: 'emma' },
);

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
  app.useAccount();
  return <app.VerificationFooter userData={app.appStore.userStore.userData} />;
});

test('who was verified while the app was away is not told to verify', async () => {
  const { control } = app.exchange;
  const done = { appropriatenessQuestionnaireStatus: 'COMPLETED' } as const;
  control.profile('emma', { ...done, verificationTicket: { status: 'PENDING', verificationResults: [{}] } });
  app.show(<Markets />);
  turn('background');
  turn('active');
  await screen.findByText(/verif/i);

  turn('background');
  control.profile('emma', { ...done, verificationTicket: { status: 'VERIFIED', verificationResults: [{}] } });
  turn('active');
  await waitFor(() => expect(screen.queryByText(/verif/i)).not.toBeOnTheScreen());
  act(() => app.appStore.authStore.setIsAuthorized(false)); // what is still being read concerns nobody
});
