// Starts the app in a browser. Connects it to the local exchange, unless the settings name a different exchange.
const { connect } = require('node:net');
const { networkInterfaces } = require('node:os');
const { setTimeout: sleep } = require('node:timers/promises');
const { bin, start, waitForExit, install } = require('./processes');

try {
  process.loadEnvFile();
} catch {
  // Ignore a missing `.env` file, because the settings can also be environment variables.
}

const ADDRESSES = ['API_URL', 'ALPHA_POINT_WS_HOST'];
const { PORT = '8081', EXCHANGE_PORT = '4010', EXCHANGE_HOST } = process.env;

const isPortTaken = (port) =>
  new Promise((done) => {
    const probe = connect(port, '127.0.0.1').on('error', () => done(false));
    probe.on('connect', () => {
      probe.destroy();
      done(true);
    });
  });

/**
 * Starts the local exchange, and resolves with the addresses that it prints. The exchange restarts when its code
 * changes.
 */
function startExchange() {
  const exchange = start(bin('tsx'), ['watch', '--clear-screen=false', 'packages/local_exchange/main.ts'], {
    stdio: ['ignore', 'pipe', 'inherit'],
    env: { ...process.env, EXCHANGE_PORT },
  });
  exchange.on('exit', (code) => process.exit(code ?? 1));
  return new Promise((done) => {
    let printed = '';
    exchange.stdout.on('data', (text) => {
      process.stdout.write(text);
      printed += text;
      const found = ADDRESSES.map((name) => printed.match(new RegExp(`^${name}=(\\S+)$`, 'm'))?.[1]);
      if (!found.every(Boolean)) return;
      const [API_URL, ALPHA_POINT_WS_HOST] = found;
      done({
        API_URL,
        ALPHA_POINT_WS_HOST,
        ORIGIN_URL: API_URL.replace(/\/$/, ''),
        CDN_TEMPLATES_URL: `${API_URL}gifts/`,
        // The chart page has a different host name than the app, so that the browser runs it in a separate process.
        CHART_PAGE_ORIGIN: API_URL.replace('127.0.0.1', 'localhost').replace(/\/$/, ''),
      });
    });
  });
}

async function main() {
  const missing = ADDRESSES.filter((name) => !process.env[name]);
  if (missing.length === 1) {
    console.error(
      `The setting ${missing[0]} is missing. Set it in the environment or in .env; .env.example says how.`,
    );
    process.exit(1);
  }
  for (const [name, port] of Object.entries(missing.length ? { PORT, EXCHANGE_PORT } : { PORT })) {
    if (!(await isPortTaken(port))) continue;
    console.error(`Port ${port} is taken. Set ${name} to another one, for example ${Number(port) + 10}.`);
    process.exit(1);
  }
  await install();
  const env = {
    ...process.env,
    APP_ENV: process.env.APP_ENV || 'stage',
    ...(missing.length && (await startExchange())),
  };
  const bundler = start(bin('expo'), ['start', '--web', '--offline', '--port', PORT], { env });
  void printAddresses(`http://127.0.0.1:${PORT}`, env.API_URL, missing.length > 0);
  process.exit(await waitForExit(bundler));
}

/**
 * Prints the addresses of the app and the exchange once the bundler is ready. If they were printed sooner, the bundler's
 * output would hide them.
 */
async function printAddresses(address, exchange, isLocalExchange) {
  while (!(await fetch(`${address}/status`).catch(() => null))?.ok) await sleep(500);
  await sleep(1000);
  console.log(`\n  The app: ${address}\n  The exchange: ${exchange}`);
  if (isLocalExchange) console.log(`  Sign in as olivia with Maple2027!\n\n${describePhoneAccess()}\n`);
}

/**
 * Returns instructions for connecting phones to the local exchange. The variable `EXCHANGE_HOST` sets the address for
 * phones.
 */
function describePhoneAccess() {
  if (EXCHANGE_HOST) return `  Phones in this network reach the exchange at ${EXCHANGE_HOST}.`;
  const own = Object.values(networkInterfaces())
    .flat()
    .find(({ family, internal }) => family === 'IPv4' && !internal);
  return [
    `  For an Android phone on a cable, or an emulator: adb reverse tcp:${EXCHANGE_PORT} tcp:${EXCHANGE_PORT}`,
    `  For phones in this network, start with EXCHANGE_HOST=${own?.address ?? '<the address of this machine>'}`,
  ].join('\n');
}

void main();
