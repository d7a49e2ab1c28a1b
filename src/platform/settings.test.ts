import { execFileSync } from 'node:child_process';
import { tmpdir } from 'node:os';
import path from 'node:path';

/**
 * Starts a production bundle, and returns the settings that the bundler would insert into the app. Runs in a folder
 * without an `.env` file, so that only `env` sets them.
 */
function bundle(env: Record<string, string>) {
  const script = `
    const { cacheVersion, transformer } = require(${JSON.stringify(path.resolve('metro.config.js'))});
    transformer.getTransformOptions([], { dev: false });
    const { EXPO_PUBLIC_API_URL, EXPO_PUBLIC_SENTRY_DSN } = process.env;
    console.log(JSON.stringify({ cacheVersion, API_URL: EXPO_PUBLIC_API_URL, SENTRY_DSN: EXPO_PUBLIC_SENTRY_DSN }));`;
  const output = execFileSync(process.execPath, ['-e', script], {
    cwd: tmpdir(),
    env: { NODE_ENV: 'production', HOME: process.env.HOME, ...env },
    stdio: 'pipe',
  });
  return JSON.parse(output.toString());
}

test('inserts the current build settings into the bundle', () => {
  const [first, second] = ['http://one.example/', 'http://two.example/'].map((API_URL) =>
    bundle({ APP_ENV: 'stage', API_URL }),
  );
  expect(first).toMatchObject({ API_URL: 'http://one.example/', SENTRY_DSN: '' });
  // Different settings need different cache versions. Otherwise, the bundler would reuse cached code that contains the
  // previous settings.
  expect(first.cacheVersion).not.toBe(second.cacheVersion);
});

test('refuses a production bundle for customers if settings are missing, whatever NODE_ENV says', () => {
  const env = {
    NODE_ENV: 'development',
    APP_ENV: 'prod',
    API_URL: 'https://api.one.example/',
    DO_WITHOUT: 'SENTRY_DSN',
  };
  let refusal = '';
  try {
    bundle(env);
  } catch (error) {
    refusal = String(error);
  }
  expect(refusal).toContain('- API_URL is an example: https://api.one.example/');
  expect(refusal).toContain('- RECAPTCHA_PUBLIC_KEY is not set');
  expect(refusal).not.toContain('SENTRY_DSN is not set');
});

test('reads settings from environment variables if the code runs without the bundler', () => {
  process.env.API_URL = 'http://127.0.0.1:4000/';
  delete process.env.SENTRY_DSN;
  const { settings } = require('./settings');
  expect(settings.API_URL).toBe('http://127.0.0.1:4000/');
  expect(settings.SENTRY_DSN).toBe('');
});
