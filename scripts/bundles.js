const NO_SETTINGS = require('./no_settings');
const { bin, start, waitForExit } = require('./processes');

/**
 * Addresses of an exchange that doesn't exist. Tests and benchmarks replace them with the addresses of a local
 * exchange.
 */
const PLACEHOLDER_EXCHANGE = {
  API_URL: 'http://exchange.invalid/',
  ALPHA_POINT_WS_HOST: 'ws://exchange.invalid',
  ORIGIN_URL: 'http://exchange.invalid',
  CDN_TEMPLATES_URL: 'http://exchange.invalid/gifts/',
  CHART_PAGE_ORIGIN: 'http://chart.invalid',
};

/**
 * Returns the command line arguments for `expo`. Phone bundles aren't compiled to bytecode, because the simulated
 * phones in the tests can only run JavaScript source code.
 */
const exportArgs = (platform) => [
  'export',
  '--platform',
  platform,
  '--output-dir',
  `dist/${platform}`,
  ...(platform === 'web' ? [] : ['--no-minify', '--no-bytecode']),
];

/**
 * Returns the environment variables for a build. Phone bundles are production builds. Browser bundles are staging
 * builds, because the tests need the gallery of the UI kit, which production builds don't contain.
 */
const exportEnv = (platform) => ({
  ...NO_SETTINGS,
  ...PLACEHOLDER_EXCHANGE,
  APP_ENV: platform === 'web' ? 'stage' : 'prod',
});

/** Builds the app for a platform. Exits the process if the build fails. */
async function bundle(platform) {
  const env = { ...process.env, CI: '1', ...exportEnv(platform) };
  const code = await waitForExit(
    start(bin('expo'), exportArgs(platform), { stdio: ['ignore', 'ignore', 'inherit'], env }),
  );
  if (code) process.exit(code);
}

module.exports = { exportArgs, exportEnv, bundle };
