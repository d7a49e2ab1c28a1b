/*
 * Checks when prefetchable hands out a prefetched result and when it sends a new request, with a
 * mocked clock for the age limit.
 */
import { prefetchable } from './prefetch';

// The counter tells which request answered: 2 was prefetched, 3 is new, and 4 is too old after 51
// seconds, so `get` returns 5.
test('uses a prefetched result only once, and only if it is recent', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0);
  let requests = 0;
  const counter = prefetchable(async () => ++requests);
  expect(await counter.get()).toBe(1);

  counter.prefetch();
  clock.mockReturnValue(9000);
  expect(await Promise.all([counter.get(), counter.get()])).toEqual([2, 3]);

  counter.prefetch();
  clock.mockReturnValue(60_000);
  expect(await counter.get()).toBe(5);
});

// Waiting for setImmediate lets the rejection clear the stored result before `get` looks for it.
test('sends the request again if the prefetch has failed', async () => {
  const results = [Promise.reject(new Error('offline')), Promise.resolve('here')];
  const place = prefetchable(() => results.shift() as Promise<string>);
  place.prefetch();
  await new Promise(setImmediate);
  expect(await place.get()).toBe('here');
});
