import { execFileSync } from 'node:child_process';
import { type Browser, chromium } from 'playwright-core';

/** The browser named by the setting, the one on the PATH, or the one among the packages, which runs on Linux only. */
async function findChromium(): Promise<string | undefined> {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of ['chromium', 'chromium-browser', 'google-chrome']) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8' }).trim();
    } catch {
      // the next name may be there
    }
  }
  if (process.platform !== 'linux') return undefined;
  process.env.AWS_LAMBDA_JS_RUNTIME ??= 'nodejs20.x'; // or it leaves out a library that it brings
  const { default: packed } = await import('@sparticuz/chromium');
  return packed.executablePath();
}

export async function launchChromium(): Promise<Browser> {
  const executablePath = await findChromium();
  return chromium.launch({
    ...(executablePath ? { executablePath } : { channel: 'chrome' }), // Chrome where a Mac or Windows installs it
    args: ['--disable-background-networking', '--disable-component-update', '--no-first-run'],
  });
}
