import { UtilsStore } from './utils_store';

test('the screen is covered while anybody holds a cover, and nobody lifts that of another', () => {
  let isSignedIn = false;
  const store = new UtilsStore(() => isSignedIn);
  const state = () => [store.isLoaderVisible, store.isAppBlocked];

  const signIn = store.cover();
  isSignedIn = true;
  const convert = store.cover();
  const order = store.cover(true);
  store.setIsLoaderVisible(true);
  store.setIsLoaderVisible(true);
  store.setIsLoaderVisible(false); // as a reconnection may
  expect(state()).toEqual([true, true]);
  order();
  order();
  expect(state()).toEqual([true, false]);

  isSignedIn = false;
  store.forgetAccount();
  expect(state()).toEqual([true, false]); // the next person is still signing in
  signIn();
  expect(state()).toEqual([false, false]);

  isSignedIn = true;
  const next = store.cover();
  convert(); // late, in the next person's session
  expect(state()).toEqual([true, false]);
  next();
  expect(state()).toEqual([false, false]);
});
