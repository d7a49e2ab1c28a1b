import { execFileSync } from 'node:child_process';
import { type Browser, chromium } from 'playwright-core';

/** For a Node of its own, since Jest can't load an ES module. Besides the file, Chromium needs what this has set. */
const UNPACK = `
  import packed from '@sparticuz/chromium';
  const CHROMIUM = await packed.executablePath();
  const { LD_LIBRARY_PATH, FONTCONFIG_PATH } = process.env;
  process.stdout.write(JSON.stringify({ CHROMIUM, LD_LIBRARY_PATH, FONTCONFIG_PATH }));
`;

/** The browser named by the setting, the one on the PATH, or the one among the packages, which runs on Linux only. */
export function findChromium(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of ['chromium', 'chromium-browser', 'google-chrome']) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8' }).trim();
    } catch {
      // the next name may be there
    }
  }
  if (process.platform !== 'linux') return undefined;
  const env = { ...process.env, AWS_LAMBDA_JS_RUNTIME: 'nodejs20.x' }; // or it leaves out a library that it brings
  const found = execFileSync(process.execPath, ['--input-type=module', '--eval', UNPACK], { env });
  Object.assign(process.env, JSON.parse(found.toString()));
  return process.env.CHROMIUM;
}

export async function launchChromium(): Promise<Browser> {
  const executablePath = findChromium();
  return chromium.launch({
    ...(executablePath ? { executablePath } : { channel: 'chrome' }), // Chrome where a Mac or Windows installs it
    args: ['--disable-background-networking', '--disable-component-update', '--no-first-run'],
  });
}
