/** The tests and the figures put an exchange of their own in the place of this one. */
const EXCHANGE = {
  API_URL: 'http://exchange.invalid/',
  ALPHA_POINT_WS_HOST: 'ws://exchange.invalid',
  ORIGIN_URL: 'http://exchange.invalid',
  CDN_TEMPLATES_URL: 'http://exchange.invalid/gifts/',
  CHART_PAGE_ORIGIN: 'http://chart.invalid',
};

/** What Expo is told. As in the builds for phones, what only debugging needs goes into the source map. */
const exportArgs = (platform) => [
  'export',
  '--platform',
  platform,
  '--output-dir',
  `dist/${platform}`,
  ...(platform === 'web' ? [] : ['--source-maps']),
];

/** Phones get what customers get; the browser's build also has the gallery. */
const exportEnv = (platform) => ({ ...EXCHANGE, ENV: platform === 'web' ? 'stage' : 'prod' });

module.exports = { exportArgs, exportEnv };
