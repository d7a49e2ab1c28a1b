const NO_SETTINGS = require('./no_settings');
const { bin, start, waitForExit } = require('./processes');

/** Addresses of an exchange that doesn't exist. Tests and benchmarks replace them with their own exchange's. */
const PLACEHOLDER_EXCHANGE = {
  API_URL: 'http://exchange.invalid/',
  ALPHA_POINT_WS_HOST: 'ws://exchange.invalid',
  ORIGIN_URL: 'http://exchange.invalid',
  CDN_TEMPLATES_URL: 'http://exchange.invalid/gifts/',
  CHART_PAGE_ORIGIN: 'http://chart.invalid',
};

/**
 * Arguments for `expo`. Phone bundles stay readable JavaScript: the headless phones run it, and `bundle_sizes.js`
 * compiles it.
 */
const exportArgs = (platform) => [
  'export',
  '--platform',
  platform,
  '--output-dir',
  `dist/${platform}`,
  ...(platform === 'web' ? [] : ['--no-minify', '--no-bytecode']),
];

/** Phone bundles are customer builds. The browser's also contains the gallery. */
const exportEnv = (platform) => ({
  ...NO_SETTINGS,
  ...PLACEHOLDER_EXCHANGE,
  APP_ENV: platform === 'web' ? 'stage' : 'prod',
});

/** Exits if the build fails. */
async function bundle(platform) {
  const env = { ...process.env, CI: '1', ...exportEnv(platform) };
  const code = await waitForExit(
    start(bin('expo'), exportArgs(platform), { stdio: ['ignore', 'ignore', 'inherit'], env }),
  );
  if (code) process.exit(code);
}

module.exports = { exportArgs, exportEnv, bundle };
