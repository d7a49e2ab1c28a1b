import { spawnSync } from 'node:child_process';

// Components need the phone's parts, which only Jest stands in for.
const { status, stdout, stderr } = spawnSync(
  process.execPath,
  [require.resolve('jest/bin/jest'), '--testMatch', '**/test/bench/renders.tsx'],
  { encoding: 'utf8' },
);
process.stdout.write(status ? stderr : stdout);
process.exitCode = status ?? 1;
