const NO_SETTINGS = require('./no_settings');
const { bin, start, ended } = require('./processes');

/** The tests and the figures put an exchange of their own in the place of this one. */
const EXCHANGE = {
  API_URL: 'http://exchange.invalid/',
  ALPHA_POINT_WS_HOST: 'ws://exchange.invalid',
  ORIGIN_URL: 'http://exchange.invalid',
  CDN_TEMPLATES_URL: 'http://exchange.invalid/gifts/',
  CHART_PAGE_ORIGIN: 'http://chart.invalid',
};

/**
 * What Expo is told. Phones' code stays JavaScript that people can read: the tests run it, and `bundle_sizes.js`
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

/** Phones get what customers get; the browser's build also has the gallery. */
const exportEnv = (platform) => ({
  ...NO_SETTINGS,
  ...EXCHANGE,
  APP_ENV: platform === 'web' ? 'stage' : 'prod',
});

/** Builds the app for a platform, or ends it all. */
async function bundle(platform) {
  const env = { ...process.env, CI: '1', ...exportEnv(platform) };
  const code = await ended(
    start(bin('expo'), exportArgs(platform), { stdio: ['ignore', 'ignore', 'inherit'], env }),
  );
  if (code) process.exit(code);
}

module.exports = { exportArgs, exportEnv, bundle };
