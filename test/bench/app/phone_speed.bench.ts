import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import v8 from 'node:v8';
import { startExchange } from 'local_exchange/server';
import { exportEnv } from '../../../scripts/bundles';
import { signIn } from '../../browser/support/sign_in';
import { readBundle } from '../../phone/bundle';
import { startPhone } from '../../phone/device/phone';
import { MODELS } from '../../phone/models';
import { openRoute } from '../../phone/navigator';
import { createPhoneUser } from '../../phone/user/user';
import { SIGNED_IN } from '../../routes';
import { median } from '../median';
import { timeInApp } from './time_in_app';

// Phones interpret the app's JavaScript. Node.js must therefore interpret it, too, instead of compiling it.
for (const compiler of ['opt', 'maglev', 'sparkplug']) v8.setFlagsFromString(`--no-${compiler}`);

const REFERENCE_RUNS = 7;
const RUNS = 3;
/** Maximum duration of each step, as a multiple of the time that an almost empty app needs to start. */
const LIMITS = {
  start: 2,
  'first charts': undefined,
  'sign-in': 3.5,
  Wallets: 1.8,
  SetOrder: 1.8,
  VerifyIdentity: 1.8,
  WalletCurrency: 1.8,
  Markets: 1.8,
  Staking: 1.8,
};

/** Builds an app with the same libraries, but hardly any code of its own, as a reference for the start time. */
function buildAlmostEmptyApp(): string {
  const output = 'dist/almost_empty_app.js';
  const options = {
    '--platform': 'ios',
    '--dev': 'false',
    '--minify': 'false',
    '--entry-file': 'test/bench/app/almost_empty_app.tsx',
    '--bundle-output': output,
  };
  const env = { ...process.env, CI: '1', ...exportEnv('ios') };
  execFileSync('npx', ['expo', 'export:embed', ...Object.entries(options).flat()], { env, stdio: 'ignore' });
  return readFileSync(output, 'utf8');
}

async function start(code: string, firstText: string | RegExp) {
  const phone = await startPhone(MODELS.ios, code);
  const user = createPhoneUser(phone);
  await user.waitForText(firstText);
  return { phone, user };
}

async function main() {
  const exchange = await startExchange({ frozen: true });
  const almostEmptyApp = buildAlmostEmptyApp();
  const app = readBundle('ios', exchange);

  const times: Record<string, number[]> = {};
  async function measure<Result>(name: string, step: () => Promise<Result>) {
    const { time, result } = await timeInApp(step);
    times[name] = [...(times[name] ?? []), time];
    return result;
  }
  for (let run = 0; run < REFERENCE_RUNS; run++)
    (await measure('almost empty', () => start(almostEmptyApp, /market 3/))).phone.stop();
  for (let run = 0; run < RUNS; run++) {
    const { phone, user } = await measure('start', () => start(app, 'Get started'));
    await measure('first charts', () => user.waitUntilStable());
    await measure('sign-in', () => signIn(user, 'olivia'));
    // The first screen that uses a module also has to load it. To get comparable results, the benchmark always opens
    // all screens in the same order.
    for (const [route, params] of Object.entries(SIGNED_IN))
      await measure(route, () => openRoute(phone, user, route, params));
    phone.stop();
  }

  const typical = (name: string) => median(times[name] ?? []);
  for (const [name, limit] of Object.entries(LIMITS)) {
    const ratio = (typical(name) / typical('almost empty')).toFixed(1);
    const suffix = limit ? ` (limit ${limit.toFixed(1)})` : '';
    console.log(`JavaScript on a phone, ${name}: ${ratio} times the start of an almost empty app${suffix}`);
  }
  process.exit();
}

void main();
