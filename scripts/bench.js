/**
 * Prints the project's speed measurements. Runs the files in test/bench one after the other, each in a process of its
 * own. The files in test/bench/app measure the built app.
 */
const { readdirSync } = require('node:fs');
const path = require('node:path');
const { bundleSizes } = require('./bundle_sizes');
const { bundle } = require('./bundles');
const { root, bin, start, waitForExit, install } = require('./processes');

const wanted = process.argv[2] ?? '';
const findBenchmarks = (folder) =>
  readdirSync(path.join(root, folder))
    .filter((name) => name.endsWith('.bench.ts') && name.includes(wanted))
    .map((name) => path.join(folder, name));

async function main() {
  await install();
  const appBenchmarks = findBenchmarks('test/bench/app');
  if (appBenchmarks.length) {
    await Promise.all(['web', 'android', 'ios'].map(bundle));
    for (const line of await bundleSizes()) console.log(line);
  }
  let exitCode = 0;
  for (const file of [...findBenchmarks('test/bench'), ...appBenchmarks]) {
    exitCode = Math.max(exitCode, await waitForExit(start(bin('tsx'), [file])));
  }
  process.exit(exitCode);
}

void main();
