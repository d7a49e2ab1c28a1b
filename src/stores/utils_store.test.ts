import { UtilsStore } from './utils_store';

test('blocks the screen while any loader is left, and hides no loader of another caller', () => {
  let isSignedIn = false;
  const store = new UtilsStore(() => isSignedIn);
  const state = () => [store.isLoaderVisible, store.isAppBlocked];

  const signIn = store.showLoader();
  isSignedIn = true;
  const convert = store.showLoader();
  const order = store.showLoader(true);
  store.setIsLoaderVisible(true);
  store.setIsLoaderVisible(true);
  store.setIsLoaderVisible(false); // loaders of other callers stay
  expect(state()).toEqual([true, true]);
  order();
  order();
  expect(state()).toEqual([true, false]);

  isSignedIn = false;
  store.clearSession();
  expect(state()).toEqual([true, false]); // the next user is still signing in
  signIn();
  expect(state()).toEqual([false, false]);

  isSignedIn = true;
  const next = store.showLoader();
  convert(); // called too late, during the next user's session
  expect(state()).toEqual([true, false]);
  next();
  expect(state()).toEqual([false, false]);
});
