// The whole check. Steps that don't need each other run side by side; they are judged in this order, and the first
// one that failed ends it.
const { bin, start, ended, install } = require('./processes');
const { bundleSizes } = require('./bundle_sizes');
const { exportArgs, exportEnv } = require('./bundles');

function run(name, command, args, env = {}) {
  const chunks = [];
  const child = start(bin(command), args, {
    stdio: ['ignore', 'pipe', 'pipe'],
    env: { FORCE_COLOR: process.stdout.isTTY ? '1' : '0', ...process.env, CI: '1', ...env },
  });
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => chunks.push(text));
  const started = Date.now();
  const result = ended(child).then((code) => ({ code, seconds: Math.round((Date.now() - started) / 1000) }));
  return { name, result, output: () => Buffer.concat(chunks).toString() };
}

async function judge({ name, result, output }) {
  const { code, seconds } = await result;
  if (code) process.stdout.write(output());
  console.log(`${code ? 'FAILED' : 'ok'}  ${name} (${seconds} s)`);
  if (code) process.exit(code);
}

const bundle = (platform) => run(`bundle for ${platform}`, 'expo', exportArgs(platform), exportEnv(platform));

async function main() {
  await install();
  const types = run('types, phone', 'tsc', ['--noEmit']);
  const webTypes = run('types, browser', 'tsc', ['--noEmit', '-p', 'tsconfig.web.json']);
  const lint = run('lint', 'biome', ['check', '.', '--error-on-warnings']);
  const web = bundle('web');
  for (const step of [types, webTypes, lint]) await judge(step);

  const units = run('unit and component tests', 'jest', ['--maxWorkers=6']);
  await judge(units);
  process.stdout.write(units.output().split('\n').slice(-6).join('\n'));

  await judge(web);
  const browser = run('tests in a browser', 'jest', ['--config', 'test/browser/jest.config.js']);
  await judge(browser);
  process.stdout.write(browser.output().split('\n').slice(-6).join('\n'));

  for (const phone of [bundle('android'), bundle('ios')]) await judge(phone);
  for (const line of bundleSizes()) console.log(line);
}

void main();
