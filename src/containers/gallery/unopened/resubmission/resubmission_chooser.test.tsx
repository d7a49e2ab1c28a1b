/*
 * Runs the chooser against a simulated exchange, with the native identity check replaced by a mock
 * whose end the test controls. Each row of the table opens the popup, starts the check, changes
 * the profile while the check is running, and then ends it to see whether the popup returns. A
 * separate test covers postponing from the popup itself.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../../../test/open_screen';
import { pause } from '../../../../../test/pause';
import { ResubmissionChooser } from './resubmission_chooser';

/**
 * Jest moves jest.mock above this line and lets its factory use only outer variables whose names
 * start with "mock".
 */
const mockLaunch = jest.fn();
jest.mock('@sumsub/react-native-mobilesdk-module', () => {
  // The arrow function delays reading mockLaunch until the launch, when the constant has been
  // assigned.
  const kit = { launch: () => mockLaunch() };
  const steps = ['init', 'withHandlers', 'withDebug', 'withLocale', 'build'];
  // Each builder step returns the same kit, so a chain of calls in any order still ends at launch.
  return Object.assign(kit, Object.fromEntries(steps.map((step) => [step, () => kit])));
});

const app = openScreen({ as: 'leo' });

const POPUP = 'Your profile review is past due';
const HOUR = 3_600_000;
const inHours = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString();

// A postponement of 30 hours counts as running, because the chooser subtracts one day and 6 hours
// remain. A value of 0 means no postponement.
test.each<[string, () => unknown, postponedFor: number, isAskedAgain: boolean]>([
  ['check completed', () => ({ status: 'ActionCompleted' }), 0, false],
  ['check declined', () => ({ status: 'TemporarilyDeclined' }), 0, true],
  ['check failed to open', () => Promise.reject(new Error('no camera')), 0, true],
  ['check declined, then postponed', () => ({ status: 'TemporarilyDeclined' }), 30, false],
])(
  'asks for identity documents until the identity check succeeds or the user postpones it: %s',
  async (_, end, postponedFor, isAskedAgain) => {
    const { control } = app.exchange;
    control.profile('leo', { idResubmissionDelayedUntil: undefined });
    app.show(<ResubmissionChooser />);
    await screen.findByText(POPUP);

    let finish = () => {};
    // Calling end only inside finish keeps the rejected promise of the failing case from existing
    // before anything handles it.
    mockLaunch.mockImplementation(() => new Promise((done) => (finish = () => done(end()))));
    fireEvent.press(screen.getByText('Continue'));
    // The launch follows the press by 500 ms, the delay in resubmitDocuments.
    await waitFor(() => expect(mockLaunch).toHaveBeenCalled());
    expect(screen.queryByText(POPUP)).toBeNull();

    control.profile('leo', { idResubmissionDelayedUntil: postponedFor ? inHours(postponedFor) : undefined });
    const read = jest.spyOn(RestApiService.userApi, 'userGetIdResubmissionToken');
    await act(async () => finish());
    if (isAskedAgain) await screen.findByText(POPUP);
    else if (postponedFor) await waitFor(() => expect(read).toHaveBeenCalled());
    // Gives a popup that returns late the time to appear; otherwise the rows that expect none
    // could pass too early.
    await pause(100);
    expect(screen.queryByText(POPUP) !== null).toBe(isAskedAgain);
  },
);

test('allows the user to postpone the request for new identity documents by three weeks', async () => {
  const { control } = app.exchange;
  control.profile('leo', { idResubmissionDelayedUntil: undefined });
  app.show(<ResubmissionChooser />);
  fireEvent.press(await screen.findByText('Remind me in 3 weeks'));
  await waitFor(() => expect(screen.queryByText(POPUP)).not.toBeOnTheScreen());
  await waitFor(() => expect(appStore.userStore.userData?.idResubmissionDelayCounter).toBe(1));
  // Three weeks are 21 days; comparing with 20 leaves a day of tolerance. A missing date parses to
  // NaN and fails the comparison.
  expect(Date.parse(appStore.userStore.userData?.idResubmissionDelayedUntil ?? '')).toBeGreaterThan(
    Date.parse(inHours(20 * 24)),
  );
});
