const { releasePort } = require('./exchange_port');

/** Replaces the timer functions, so that timers don't keep Jest's worker processes running after the last test. */
for (const name of ['setTimeout', 'setInterval']) {
  const start = globalThis[name];
  globalThis[name] = Object.assign((...values) => {
    const timer = start(...values);
    timer.unref?.(); // In jsdom, timers are numbers, which have no `unref`. Jsdom clears them itself.
    return timer;
  }, start);
}

require('@testing-library/react-native').configure({ asyncUtilTimeout: 20_000 });
afterAll(releasePort);
