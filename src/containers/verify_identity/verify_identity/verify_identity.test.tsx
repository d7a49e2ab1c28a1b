/*
 * Renders the identity verification page with a simulated back end, and drives it as a user would,
 * by labels, button texts and the hardware back button. The tests cover a start without any reply,
 * the swipe gesture, and going back. Two of them share a helper that fills in the name, because
 * the step after it is the first one with answers to lose.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { VerifyIdentity } from './verify_identity';

const app = openScreen({ as: 'emma' });

/**
 * The spy still registers the real listeners, and records them so that a press can be simulated.
 */
const onBack = jest.spyOn(BackHandler, 'addEventListener');
/**
 * Calls the handler that was registered last. It has to be looked up at each press, because the
 * page may register a new one after a step change.
 */
const pressBack = () =>
  act(() => void onBack.mock.lastCall?.[1]({ type: 'hardwareBackPress', timeStamp: 0 }));

test("keeps the verification page usable while the back end doesn't respond", async () => {
  app.exchange.control.silence('userGetUserAndVerificationTicket');
  // Must run before the page is shown, so that its timeout starts on the fake clock. The two
  // exceptions let pending promises and the simulated exchange proceed.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  app.show(<VerifyIdentity />);
  expect(appStore.utilsStore.isLoaderVisible).toBe(false);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(app.navigation.goBack).toHaveBeenCalledTimes(1);

  // The page waits ten seconds for the user's record, and then starts with the first question.
  await act(() => jest.advanceTimersByTimeAsync(10_001));
  screen.getByText("What's your name?");
  jest.useRealTimers();
});

/** Opens the verification page, and answers the first question. */
async function openSecondStep() {
  app.show(<VerifyIdentity />);
  fireEvent.changeText(await screen.findByLabelText('First name'), 'Zoé');
  fireEvent.changeText(screen.getByLabelText('Last name'), 'Roy');
  fireEvent.press(screen.getByText('Continue'));
  screen.getByText('What’s your birth date?');
}

test('prevents closing the page with a swipe from the second verification step on, because the answers would be lost', async () => {
  await openSecondStep();
  expect(app.navigation.setOptions).toHaveBeenLastCalledWith({ gestureEnabled: false });
});

test("returns to the previous verification step when the user presses Android's back button", async () => {
  await openSecondStep();
  pressBack();
  // The typed name is still there, so going back keeps the answers. The next press, on the first
  // step, leaves the page.
  expect(screen.getByLabelText('First name').props.value).toBe('Zoé');
  expect(app.navigation.goBack).not.toHaveBeenCalled();
  pressBack();
  expect(app.navigation.goBack).toHaveBeenCalledTimes(1);
});
