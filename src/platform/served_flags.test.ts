/*
 * Sends one flag source through a sequence of good and bad responses. The order matters, because
 * `servedFlags` keeps its address, flags and fetch time between calls.
 */
import { servedFlags } from './served_flags';

test('keeps the feature flags of the last successful request if a later request fails', async () => {
  let body = '{"portfolio":true,"isAveragePrice":"true"}';
  globalThis.fetch = (async () => ({
    ok: true,
    json: async () => JSON.parse(body),
  })) as unknown as typeof fetch;
  expect(await servedFlags.refresh(0)).toBe(false);
  expect(servedFlags.isOn('portfolio')).toBe(false);

  servedFlags.configure('http://127.0.0.1/flags');
  expect(await servedFlags.refresh(60_000)).toBe(true);
  expect(servedFlags.isOn('portfolio')).toBe(true);
  expect(servedFlags.isOn('isAveragePrice')).toBe(false);

  body = '<html>';
  // The flags are younger than 60 seconds, so this call doesn't request the broken body. The next
  // one does, because its maximum age is 0.
  expect(await servedFlags.refresh(60_000)).toBe(true);
  expect(await servedFlags.refresh(0)).toBe(false);
  expect(servedFlags.isOn('portfolio')).toBe(true);

  body = '{}';
  await servedFlags.refresh(0);
  expect(servedFlags.isOn('portfolio')).toBe(false);
});
