const { releasePort } = require('./exchange_port');

/**
 * The app's timers must not keep Jest's worker processes from exiting after the last test. Timers of Jest itself are
 * unaffected, because Jest has already stored the original function.
 */
const { setTimeout } = globalThis;
globalThis.setTimeout = Object.assign((...values) => {
  const timer = setTimeout(...values);
  timer.unref?.(); // In jsdom, timers are numbers without this function. Jsdom clears them itself.
  return timer;
}, setTimeout);

require('@testing-library/react-native').configure({ asyncUtilTimeout: 20_000 });
afterAll(releasePort);
