/*
 * Checks `findFaults` with data written in the test, once complete and once with faults of each
 * kind. Importing the module doesn't check the real build, because `checkBuild` runs only when the
 * script is started directly.
 */
import { findFaults } from './release_check';

/**
 * The empty settings pass for different reasons: `omittedSettings` names two of them, and
 * SARDINE_CLIENT_ID is in `UNUSED_SETTINGS`. `open` is skipped because `collectTexts` follows only
 * strings and objects.
 */
const filled = {
  settings: {
    APP_ENV: 'prod',
    API_URL: 'https://api.qova.test/',
    PLACES_API_KEY: '',
    SENTRY_DSN: '',
    SARDINE_CLIENT_ID: '',
  },
  omittedSettings: 'PLACES_API_KEY, SENTRY_DSN',
  records: { URLS: { help: { banking: 'https://help.qova.test/banking' }, open: () => 'example' } },
  logSwitches: { ENABLE_LOGS: false },
  files: {
    'firebase/google-services.json': '{"mobilesdk_app_id": "1:123456789012:android:0a1b2c3d4e5f"}',
  },
};

test('lists everything that a build for customers must not contain', () => {
  expect(findFaults(filled)).toEqual([]);
  expect(
    findFaults({
      settings: {
        APP_ENV: 'production',
        API_URL: 'https://api.example/',
        SENTRY_DSN: '',
        ALPHA_POINT_WS_HOST: 'ws://10.0.0.7:4010',
        ORIGIN_URL: 'HTTP://qova.test',
      },
      records: {
        URLS: { help: { banking: 'https://help.example/banking' }, store: 'https://a.store/id0000000000' },
      },
      logSwitches: { ENABLE_LOGS: true },
      files: {
        'firebase/google-services.json': '{"mobilesdk_app_id": "1:0:android:0"}',
      },
    }),
  ).toEqual([
    'APP_ENV is "production", neither "prod" nor "stage"',
    'SENTRY_DSN is not set',
    'API_URL is an example: https://api.example/',
    'URLS.help.banking is an example: https://help.example/banking',
    'URLS.store is an example: https://a.store/id0000000000',
    "ALPHA_POINT_WS_HOST isn't encrypted: ws://10.0.0.7:4010",
    "ORIGIN_URL isn't encrypted: HTTP://qova.test",
    'ENABLE_LOGS is true',
    'firebase/google-services.json is not a file from Firebase',
  ]);
});
