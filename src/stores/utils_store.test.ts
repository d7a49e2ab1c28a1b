import { UtilsStore } from './utils_store';

test('blocks the screen until every caller has hidden its own loader', () => {
  let isSignedIn = false;
  const store = new UtilsStore(() => isSignedIn);
  const state = () => [store.isLoaderVisible, store.isAppBlocked];

  const signIn = store.showLoader();
  isSignedIn = true;
  const convert = store.showLoader();
  const order = store.showLoader(true);
  store.setIsLoaderVisible(true);
  store.setIsLoaderVisible(true);
  // `setIsLoaderVisible` doesn't hide loaders that `showLoader` has shown.
  store.setIsLoaderVisible(false);
  expect(state()).toEqual([true, true]);
  order();
  order();
  expect(state()).toEqual([true, false]);

  isSignedIn = false;
  store.clearSession();
  expect(state()).toEqual([true, false]); // signing out hides only loaders that appeared after the sign-in
  signIn();
  expect(state()).toEqual([false, false]);

  isSignedIn = true;
  const next = store.showLoader();
  convert(); // the previous user's loader is hidden late, when the next user has already signed in
  expect(state()).toEqual([true, false]);
  next();
  expect(state()).toEqual([false, false]);
});
