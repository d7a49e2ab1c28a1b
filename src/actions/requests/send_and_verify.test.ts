import { sendAndVerify } from './send_and_verify';

const LOST = new Error('Network Error');
const REFUSED = { status: 400, data: { error: 'Not now' } };

test.each<[string, unknown, string[] | undefined, 'done' | 'failed']>([
  ['the reply is lost and the reloaded list contains the change', LOST, [], 'done'],
  ['the reply is lost and the reloaded list is unchanged', LOST, ['it'], 'failed'],
  ["the reply is lost and the list can't be reloaded", LOST, undefined, 'failed'],
  ['the change is refused', REFUSED, [], 'failed'],
])('if %s, reports correctly whether the server has made the change', async (_, failure, list, outcome) => {
  const deletion = sendAndVerify(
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
