const { releasePort } = require('./exchange_port');

/** Replaces `setTimeout`, so that the app's timers don't keep Jest's worker processes running after the last test. */
const { setTimeout } = globalThis;
globalThis.setTimeout = Object.assign((...values) => {
  const timer = setTimeout(...values);
  timer.unref?.(); // In jsdom, timers are numbers, which have no `unref`. Jsdom clears them itself.
  return timer;
}, setTimeout);

require('@testing-library/react-native').configure({ asyncUtilTimeout: 20_000 });
afterAll(releasePort);
