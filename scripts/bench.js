// Prints the project's figures: every file of test/bench in a process of its own, one after the other. Those of
// test/bench/app look at the built app.
const { readdirSync } = require('node:fs');
const path = require('node:path');
const { bundleSizes } = require('./bundle_sizes');
const { exportArgs, exportEnv } = require('./bundles');
const { root, bin, start, ended, install } = require('./processes');

const wanted = process.argv[2] ?? '';
const filesOf = (folder) =>
  readdirSync(path.join(root, folder))
    .filter((name) => name.endsWith('.bench.ts') && name.includes(wanted))
    .map((name) => path.join(folder, name));

async function build(platform) {
  const env = { ...process.env, CI: '1', ...exportEnv(platform) };
  const options = { stdio: ['ignore', 'ignore', 'inherit'], env };
  const code = await ended(start(bin('expo'), exportArgs(platform), options));
  if (code) process.exit(code);
}

async function main() {
  await install();
  const ofApp = filesOf('test/bench/app');
  if (ofApp.length) {
    await Promise.all(['web', 'android', 'ios'].map(build));
    for (const line of bundleSizes()) console.log(line);
  }
  let worst = 0;
  for (const file of [...filesOf('test/bench'), ...ofApp]) {
    worst = Math.max(worst, await ended(start(bin('tsx'), [file])));
  }
  process.exit(worst);
}

void main();
