const { releasePort } = require('./exchange_port');

// The app still has timers when a test file ends. They must not keep Jest's worker processes from exiting. Jest has
// already taken the original function for its own timers, which keep the process alive while a test runs.
const { setTimeout } = globalThis;
globalThis.setTimeout = Object.assign((...values) => {
  const timer = setTimeout(...values);
  timer.unref?.(); // Timers are numbers in jsdom, which clears them itself.
  return timer;
}, setTimeout);

require('@testing-library/react-native').configure({ asyncUtilTimeout: 20_000 });
afterAll(releasePort);
