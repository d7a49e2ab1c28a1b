import { sendAndSee } from './send_and_see';

const LOST = new Error('Network Error');
const REFUSED = { status: 400, data: { error: 'Not now' } };

test.each<[string, unknown, string[] | undefined, 'done' | 'failed']>([
  ['an answer got lost, and the list shows the change', LOST, [], 'done'],
  ['an answer got lost, and so did the change', LOST, ['it'], 'failed'],
  ['neither answer came', LOST, undefined, 'failed'],
  ['it was refused', REFUSED, [], 'failed'],
])('%s', async (_, failure, list, outcome) => {
  const deletion = sendAndSee(
    () => Promise.reject(failure),
    async () => list,
    (known) => !known.includes('it'),
  );
  expect(
    await deletion.then(
      () => 'done',
      (reason) => reason === failure && 'failed',
    ),
  ).toBe(outcome);
});
