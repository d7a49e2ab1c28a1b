/*
 * Pins down the messages of `findPlaceholders` with two calls on plain objects: complete data must
 * give an empty list, and faulty data one message per fault. `toEqual` compares the whole array,
 * so the order of the messages counts as well as their text.
 */
import { findPlaceholders } from './placeholders';

/**
 * Three settings are empty, yet none may be reported: `omittedSettings` names two, and
 * SARDINE_CLIENT_ID has to pass without being named. `open` returns "example" to check that
 * functions in a record aren't called.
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
  files: {
    'firebase/google-services.json': '{"mobilesdk_app_id": "1:123456789012:android:0a1b2c3d4e5f"}',
  },
};

test('lists the data that is still missing in a build for customers', () => {
  expect(findPlaceholders(filled)).toEqual([]);
  expect(
    findPlaceholders({
      settings: { APP_ENV: 'production', API_URL: 'https://api.example/', SENTRY_DSN: '' },
      records: {
        URLS: { help: { banking: 'https://help.example/banking' }, store: 'https://a.store/id0000000000' },
      },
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
    'firebase/google-services.json is not a file from Firebase',
  ]);
});
