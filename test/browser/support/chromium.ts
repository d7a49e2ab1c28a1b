import { execFileSync } from 'node:child_process';
import { type Browser, chromium } from 'playwright-core';

/**
 * Unpacks Chromium from the npm package `@sparticuz/chromium`, and prints the environment variables that the browser
 * needs. Runs in a separate process, because Jest can't load the package's ES modules.
 */
const UNPACK = `
  import packed from '@sparticuz/chromium';
  const CHROMIUM = await packed.executablePath();
  const { LD_LIBRARY_PATH, FONTCONFIG_PATH } = process.env;
  process.stdout.write(JSON.stringify({ CHROMIUM, LD_LIBRARY_PATH, FONTCONFIG_PATH }));
`;

/**
 * Returns the path of a Chromium browser. Looks in the variable `CHROMIUM`, then in the PATH, and then in the npm
 * package `@sparticuz/chromium`, which only works on Linux.
 */
export function findChromium(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of ['chromium', 'chromium-browser', 'google-chrome']) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8' }).trim();
    } catch {
      // Ignore browsers that aren't installed.
    }
  }
  if (process.platform !== 'linux') return undefined;
  // Makes `@sparticuz/chromium` also unpack the system libraries that Chromium needs.
  const env = { ...process.env, AWS_LAMBDA_JS_RUNTIME: 'nodejs20.x' };
  const found = execFileSync(process.execPath, ['--input-type=module', '--eval', UNPACK], { env });
  Object.assign(process.env, JSON.parse(found.toString()));
  return process.env.CHROMIUM;
}

export async function launchChromium(): Promise<Browser> {
  const executablePath = findChromium();
  return chromium.launch({
    // On macOS and Windows, Playwright finds an installed Chrome by itself.
    ...(executablePath ? { executablePath } : { channel: 'chrome' }),
    args: ['--disable-background-networking', '--disable-component-update', '--no-first-run'],
  });
}
