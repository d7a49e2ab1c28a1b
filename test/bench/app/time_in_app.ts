import { type Profiler, Session } from 'node:inspector/promises';

/** Time between two samples of the profiler, in µs. */
const INTERVAL = 300;

/** File name under which the simulated phone runs the app's bundle. The profiler reports this name. */
const BUNDLE = 'ios.js';

/**
 * Measures how long the app's own code runs during a step, in ms. Code of the simulated phone, the layout engine and
 * the local exchange runs in the same process, but doesn't count.
 */
export async function timeInApp<Result>(step: () => Promise<Result>) {
  const session = new Session();
  session.connect();
  await session.post('Profiler.enable');
  await session.post('Profiler.setSamplingInterval', { interval: INTERVAL });
  await session.post('Profiler.start');
  const result = await step();
  const { profile } = await session.post('Profiler.stop');
  session.disconnect();
  return { result, time: sumOwnTime(profile) };
}

function sumOwnTime({ nodes, samples = [], timeDeltas = [] }: Profiler.Profile): number {
  const own = new Set(nodes.filter(({ callFrame }) => callFrame.url === BUNDLE).map(({ id }) => id));
  return samples.reduce((sum, id, index) => (own.has(id) ? sum + (timeDeltas[index] ?? 0) : sum), 0) / 1000;
}
