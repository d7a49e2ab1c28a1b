/**
 * Lists everything that a build for customers must not contain: missing or example data, unencrypted addresses, and log
 * messages that are switched on. If there is any, the script exits with an error, which stops the build.
 * `metro.config.js` runs this script before each build for customers.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { MAIN_CONFIG } from '../src/config/main_config';
import { QOVA_CONFIG } from '../src/config/qova_config';
import { URLS } from '../src/config/urls';
import * as PAYEE from '../src/containers/wallets/deposit_confirmation/payee';
import { settings } from '../src/platform/settings';
import { COMPANY } from '../src/translations/company';

/** Settings that have no effect, because the app doesn't contain the SDK that needs them. */
const UNUSED_SETTINGS = ['SARDINE_CLIENT_ID'];

type BuildData = {
  settings: Record<string, string>;
  /** Names of settings that are deliberately empty. */
  omittedSettings?: string;
  /**
   * Objects whose example text must be replaced before the release. Each key names the source file and the variable.
   */
  records: Record<string, object>;
  /** Settings that print log messages. */
  logSwitches: Record<string, boolean>;
  /** Contents of the files from Firebase. Each key is the path of a file. */
  files: Record<string, string>;
};

/** Returns all strings in a nested object, each with its path, for example "URLS.help.banking". */
function collectTexts(value: unknown, name: string): [name: string, text: string][] {
  if (typeof value === 'string') return [[name, value]];
  if (!value || typeof value !== 'object') return [];
  return Object.entries(value).flatMap(([key, member]) => collectTexts(member, `${name}.${key}`));
}

/** Returns true if a file contains an app id from Firebase, for example 1:123456789012:ios:0a1b2c3d4e5f. */
const hasFirebaseAppId = (content: string) => /1:\d{6,}:(android|ios):[0-9a-f]{8,}/.test(content);

/** Returns a description of everything that must be changed before the app is built for customers. */
export function findFaults(data: BuildData): string[] {
  const { settings, omittedSettings = '', records, logSwitches, files } = data;
  const { APP_ENV } = settings;
  const isUnknown = APP_ENV && APP_ENV !== 'prod';
  const omitted = [...UNUSED_SETTINGS, ...omittedSettings.split(/[\s,]+/)];
  const recordTexts = Object.entries(records).flatMap(([name, record]) => collectTexts(record, name));
  const texts = [...Object.entries(settings), ...recordTexts];
  return [
    ...(isUnknown ? [`APP_ENV is "${APP_ENV}", neither "prod" nor "stage"`] : []),
    ...Object.entries(settings)
      .filter(([name, value]) => !value && !omitted.includes(name))
      .map(([name]) => `${name} is not set`),
    ...texts
      .filter(([, text]) => /example|id0{5}/i.test(text))
      .map(([name, text]) => `${name} is an example: ${text}`),
    ...texts
      .filter(([, text]) => /\b(http|ws):/i.test(text))
      .map(([name, text]) => `${name} isn't encrypted: ${text}`),
    ...Object.entries(logSwitches)
      .filter(([, isOn]) => isOn)
      .map(([name]) => `${name} is true`),
    ...Object.entries(files)
      .filter(([, content]) => !hasFirebaseAppId(content))
      .map(([file]) => `${file} is not a file from Firebase`),
  ];
}

const FILES = ['firebase/google-services.json', 'firebase/GoogleService-Info.plist'];

function checkBuild() {
  const { LINK_HOST = '', DO_WITHOUT } = process.env;
  const { ENABLE_LOGS, ENABLE_SOCKETS_LOGS } = MAIN_CONFIG;
  const faults = findFaults({
    settings: { ...settings, LINK_HOST },
    omittedSettings: DO_WITHOUT,
    records: {
      'src/config/urls.ts: URLS': URLS,
      'src/config/qova_config.ts: QOVA_CONFIG': QOVA_CONFIG,
      'src/translations/company.ts: COMPANY': COMPANY,
      'src/containers/wallets/deposit_confirmation/payee.ts: ': { ...PAYEE },
    },
    logSwitches: { ENABLE_LOGS, ENABLE_SOCKETS_LOGS },
    files: Object.fromEntries(
      FILES.map((file) => [file, readFileSync(path.join(__dirname, '..', file), 'utf8')]),
    ),
  });
  if (!faults.length) return;
  const list = faults.map((fault) => `- ${fault}`).join('\n');
  console.error(`This build isn't ready for customers. See docs/release.md.\n${list}`);
  process.exitCode = 1;
}

if (require.main === module) checkBuild();
