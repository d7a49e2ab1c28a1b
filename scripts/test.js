/**
 * Runs all checks. The browser tests take the longest. They and their bundle therefore have priority over the other
 * checks, which run at the same time. Prints the results in a fixed order, and stops at the first failure.
 */
const { setPriority } = require('node:os');
const { bin, start, waitForExit, install } = require('./processes');
const { exportArgs, exportEnv } = require('./bundles');

const LOW_PRIORITY = 5;

/** Starts a program as soon as the steps in `after` have finished. */
function startStep(name, [command, ...args], { env, after = [], priority = LOW_PRIORITY } = {}) {
  const chunks = [];
  async function work() {
    await Promise.all(after.map((step) => step.result));
    const child = start(bin(command), args, {
      stdio: ['ignore', 'pipe', 'pipe'],
      env: { FORCE_COLOR: process.stdout.isTTY ? '1' : '0', ...process.env, CI: '1', ...env },
    });
    setPriority(child.pid, priority);
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => chunks.push(text));
    const started = Date.now();
    const code = await waitForExit(child);
    return { code, seconds: Math.round((Date.now() - started) / 1000) };
  }
  return { name, result: work(), output: () => Buffer.concat(chunks).toString() };
}

async function reportResult({ name, result, output }, shownLines = 0) {
  const { code, seconds } = await result;
  if (code) process.stdout.write(output());
  console.log(`${code ? 'FAILED' : 'ok'}  ${name} (${seconds} s)`);
  if (code) process.exit(code);
  if (shownLines) console.log(output().trimEnd().split('\n').slice(-shownLines).join('\n'));
}

const bundle = (platform, options) =>
  startStep(`bundle for ${platform}`, ['expo', ...exportArgs(platform)], {
    env: exportEnv(platform),
    ...options,
  });

const startPhoneTests = (os, built) => [
  startStep(`every route on ${os}`, ['tsx', 'test/phone/open_every_route.ts', os], { after: [built] }),
  startStep(`user journeys on ${os}`, ['tsx', 'test/phone/run_journeys.ts', os], { after: [built] }),
];

async function main() {
  await install();
  const web = bundle('web', { priority: 0 });
  const types = startStep('types, phone', ['tsc', '--noEmit']);
  const webTypes = startStep('types, browser', ['tsc', '--noEmit', '-p', 'tsconfig.web.json'], {
    after: [types],
  });
  const lint = startStep('lint', ['biome', 'check', '.', '--error-on-warnings']);
  const units = startStep('unit and component tests', ['jest', '--maxWorkers=4']);

  await reportResult(web);
  const browser = startStep('tests in a browser', ['jest', '--config', 'test/browser/jest.config.js'], {
    priority: 0,
  });
  const [android, ios] = [bundle('android'), bundle('ios')];
  const phones = [...startPhoneTests('android', android), ...startPhoneTests('ios', ios)];
  const sizes = startStep('bytecode', ['tsx', 'scripts/bundle_sizes.js'], { after: [android, ios] });
  for (const step of [lint, types, webTypes, android, ios, ...phones]) await reportResult(step);
  await reportResult(units, 5);
  await reportResult(browser, 5);
  await reportResult(sizes, 3);
}

void main();
