import { spawnSync } from 'node:child_process';

// Runs the benchmark in Jest, because the app's components need Jest's mocks of native modules.
const { status, stdout, stderr } = spawnSync(
  process.execPath,
  [require.resolve('jest/bin/jest'), '--testMatch', '**/test/bench/renders.tsx'],
  { encoding: 'utf8' },
);
process.stdout.write(status ? stderr : stdout);
process.exitCode = status ?? 1;
