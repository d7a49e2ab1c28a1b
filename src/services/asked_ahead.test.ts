import { question } from './asked_ahead';

test('an answer that was asked for ahead serves the first who needs it, while it is fresh', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0);
  let asked = 0;
  const count = question(async () => ++asked);
  expect(await count.take()).toBe(1);

  count.ahead();
  clock.mockReturnValue(9000);
  expect(await Promise.all([count.take(), count.take()])).toEqual([2, 3]);

  count.ahead();
  clock.mockReturnValue(60_000);
  expect(await count.take()).toBe(5);
});

test('one that failed before anybody needed it is asked for anew', async () => {
  const answers = [Promise.reject(new Error('offline')), Promise.resolve('here')];
  const place = question(() => answers.shift() as Promise<string>);
  place.ahead();
  await new Promise(setImmediate);
  expect(await place.take()).toBe('here');
});
