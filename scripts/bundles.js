/** The tests and the figures put an exchange of their own in the place of this one. */
const EXCHANGE = {
  ENV: 'stage',
  API_URL: 'http://exchange.invalid/',
  ALPHA_POINT_WS_HOST: 'ws://exchange.invalid',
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

module.exports = { EXCHANGE, exportArgs };
