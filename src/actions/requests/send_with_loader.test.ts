/*
 * Checks that a request which outlives its session leaves the loader of the next session alone,
 * and that the back button ends just those waits that are marked as cancellable. The requests are
 * promises that the tests settle by hand, which fixes the order of reply, sign-out and
 * cancellation.
 */
import { waitFor } from '@testing-library/react-native';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { sendOnce } from './send_once';
import { sendWithLoader } from './send_with_loader';

const app = openScreen({ as: 'henry' });

test.each([
  ['sendWithLoader', 'olivia'],
  ['sendOnce', 'henry'],
] as const)("a late reply to %s doesn't hide the loader of the next session", async (name, next) => {
  const { utilsStore } = appStore;
  await { sendWithLoader, sendOnce }[name](appStore, async () => undefined);
  expect(utilsStore.isLoaderVisible).toBe(false);

  const replies: (() => void)[] = [];
  const sent = { sendWithLoader, sendOnce }[name](
    appStore,
    () => new Promise<void>((done) => replies.push(done)),
  );
  await waitFor(() => expect(replies.length).toBe(1));
  app.signOut();
  expect(utilsStore.isLoaderVisible).toBe(false);
  await app.signIn(next);
  // The old request hides its loader when its reply arrives below. That must not affect this
  // loader, which belongs to the new session.
  utilsStore.setIsLoaderVisible(true);
  replies[0]?.();
  await sent;
  expect(utilsStore.isLoaderVisible).toBe(true);
  utilsStore.setIsLoaderVisible(false);
});

test('the back button cancels a request for data, but not a request that changes data', async () => {
  const { utilsStore } = appStore;
  let reply = () => {};
  const change = sendWithLoader(appStore, () => new Promise<void>((done) => (reply = done)));
  const request = sendWithLoader(appStore, () => new Promise(() => {}), { isCancellable: true });
  utilsStore.cancelLoaders();
  reply();
  expect(await change).toBe(true);
  // The first `cancelLoaders` must have no effect while the change is pending, so the loader of
  // the request for data is still up.
  expect(utilsStore.isLoaderVisible).toBe(true);

  utilsStore.cancelLoaders();
  expect(await request).toBe(false);
  expect(utilsStore.isLoaderVisible).toBe(false);
  expect(app.alert).not.toHaveBeenCalled();
});
