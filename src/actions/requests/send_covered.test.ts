/*
 * Checks that `sendCovered` and `sendOnce` remove just their own cover from the screen, and when
 * the back button may end a wait. The tests share the global `appStore` and hold promises open, so
 * that they control whether an answer comes before or after a sign-out or a press of the back
 * button.
 */
import { waitFor } from '@testing-library/react-native';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { sendCovered } from './send_covered';
import { sendOnce } from './send_once';

const app = openScreen({ as: 'henry' });

test.each([
  ['sendCovered', 'olivia'],
  ['sendOnce', 'henry'],
] as const)('%s doesn’t hide the loader of the next session', async (name, next) => {
  const { utilsStore } = appStore;
  await { sendCovered, sendOnce }[name](appStore, async () => undefined);
  expect(utilsStore.isLoaderVisible).toBe(false);

  const answers: (() => void)[] = [];
  const sent = { sendCovered, sendOnce }[name](
    appStore,
    () => new Promise<void>((done) => answers.push(done)),
  );
  await waitFor(() => expect(answers.length).toBe(1));
  app.signOut();
  expect(utilsStore.isLoaderVisible).toBe(false);
  await app.signIn(next);
  // Stands for a loader of the new session. The late answer below runs the cleanup of the old
  // request, which must leave this loader alone.
  utilsStore.setIsLoaderVisible(true);
  answers[0]?.();
  await sent;
  expect(utilsStore.isLoaderVisible).toBe(true);
  utilsStore.setIsLoaderVisible(false);
});

test('the back button cancels the wait for data, but not for a change', async () => {
  const { utilsStore } = appStore;
  let answer = () => {};
  const change = sendCovered(appStore, () => new Promise<void>((done) => (answer = done)));
  // This promise stays pending, so cancelling is the one way to end the wait.
  const reading = sendCovered(appStore, () => new Promise(() => {}), { isReading: true });
  utilsStore.leaveCovers();
  answer();
  expect(await change).toBe(true);
  expect(utilsStore.isLoaderVisible).toBe(true);

  utilsStore.leaveCovers();
  expect(await reading).toBe(false);
  expect(utilsStore.isLoaderVisible).toBe(false);
  await new Promise((done) => setTimeout(done, 500)); // a dialog would have come by then
  expect(app.alert).not.toHaveBeenCalled();
});
