import { execFileSync } from 'node:child_process';
import { type Browser, chromium } from 'playwright-core';

/** The browser named by the setting, the one on the PATH, or the one among the packages. */
async function findChromium(): Promise<string> {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of ['chromium', 'chromium-browser', 'google-chrome']) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8' }).trim();
    } catch {
      // the next name may be there
    }
  }
  process.env.AWS_LAMBDA_JS_RUNTIME ??= 'nodejs20.x'; // or it leaves out a library that it brings
  const { default: packed } = await import('@sparticuz/chromium');
  return packed.executablePath();
}

export async function launchChromium(): Promise<Browser> {
  return chromium.launch({
    executablePath: await findChromium(),
    args: ['--disable-background-networking', '--disable-component-update', '--no-first-run'],
  });
}
