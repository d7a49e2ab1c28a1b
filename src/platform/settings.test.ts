import { execFileSync } from 'node:child_process';
import { tmpdir } from 'node:os';
import path from 'node:path';

/** What the bundler would put into the code, run where no `.env` lies. */
function bundle(env: Record<string, string>) {
  const script = `
    const { cacheVersion } = require(${JSON.stringify(path.resolve('metro.config.js'))});
    const { EXPO_PUBLIC_API_URL, EXPO_PUBLIC_ENV } = process.env;
    console.log(JSON.stringify({ cacheVersion, API_URL: EXPO_PUBLIC_API_URL, ENV: EXPO_PUBLIC_ENV }));`;
  const output = execFileSync(process.execPath, ['-e', script], {
    cwd: tmpdir(),
    env: { NODE_ENV: 'production', HOME: process.env.HOME, ...env },
  });
  return JSON.parse(output.toString());
}

test('a setting reaches the bundle, a missing one as an empty text, and a changed one renews the cache', () => {
  const [first, second] = ['http://one.example/', 'http://two.example/'].map((API_URL) =>
    bundle({ API_URL }),
  );
  expect(first).toMatchObject({ API_URL: 'http://one.example/', ENV: '' });
  expect(first.cacheVersion).not.toBe(second.cacheVersion);
});

test('without a bundle the environment answers', () => {
  process.env.API_URL = 'http://127.0.0.1:4000/';
  delete process.env.SENTRY_DSN;
  const { settings } = require('./settings');
  expect(settings.API_URL).toBe('http://127.0.0.1:4000/');
  expect(settings.SENTRY_DSN).toBe('');
});
