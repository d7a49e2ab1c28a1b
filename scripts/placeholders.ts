// Fails while a build for customers lacks something, and names it. `metro.config.js` runs it before each of them.
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { QOVA_CONFIG } from '../src/config/qova_config';
import { URLS } from '../src/config/urls';
import * as PAYEE from '../src/containers/wallets/deposit_confirmation/payee';
import { settings } from '../src/platform/settings';
import { OPERATOR } from '../src/translations/operator';

/**
 * The empty defaults let an unset variable go through the same string checks as an empty one.
 */
const { LINK_HOST = '', DO_WITHOUT = '' } = process.env;
const wanted = { ...settings, LINK_HOST };
/**
 * Compares whole names, so "PLACES_API_KEY, SENTRY_DSN" leaves out exactly these two settings.
 */
const isLeftOut = (name: string) => DO_WITHOUT.split(/[\s,]+/).includes(name);

const read = (file: string) => readFileSync(path.join(__dirname, '..', file), 'utf8');

/** Every text in a record, behind the way to it. */
function texts(value: unknown, name: string): [name: string, text: string][] {
  if (typeof value === 'string') return [[name, value]];
  // `typeof null` is "object", so null must be caught here, before `Object.entries` would throw on
  // it. Numbers, booleans and functions hold no text and end here too.
  if (!value || typeof value !== 'object') return [];
  // Each level adds its key to the path: `banking` inside `help` inside URLS becomes
  // "URLS.help.banking". A record that contains itself would recurse without end.
  return Object.entries(value).flatMap(([key, member]) => texts(member, `${name}.${key}`));
}

const missing = Object.entries(wanted)
  .filter(([name, value]) => !value && !isLeftOut(name))
  .map(([name]) => `${name} is not set`);

/**
 * An empty setting can't match the pattern, so it isn't listed both here and in `missing`. The
 * second alternative finds store links with a dummy id, such as "id0000000000".
 */
const examples = [
  ...Object.entries(wanted),
  ...texts(URLS, 'src/config/urls.ts: URLS'),
  ...texts(QOVA_CONFIG, 'src/config/qova_config.ts: QOVA_CONFIG'),
  ...texts(OPERATOR, 'src/translations/operator.ts: OPERATOR'),
  ...texts({ ...PAYEE }, 'src/containers/wallets/deposit_confirmation/payee.ts: '),
]
  .filter(([, text]) => /example|id0{5}/i.test(text))
  .map(([name, text]) => `${name} is an example: ${text}`);

/** Firebase gives every app an id like 1:123456789012:ios:0a1b2c3d4e5f. */
const isFirebases = (file: string) => /1:\d{6,}:(android|ios):[0-9a-f]{8,}/.test(read(file));
/**
 * An id like "1:0:android:0" fails, because the pattern needs at least six digits and then eight
 * hexadecimal ones. If a file doesn't exist, `read` throws and the script ends with that error
 * instead of the list.
 */
const fakes = ['firebase/google-services.json', 'firebase/GoogleService-Info.plist']
  .filter((file) => !isFirebases(file))
  .map((file) => `${file} is not Firebase's own`);

const POLICY = 'src/components/modals/privacy_modal/privacy_policy.ts';
/**
 * The marker counts only at the very start of the file, so nothing may be put above it while the
 * policy is a draft.
 */
const drafts = read(POLICY).startsWith('/** A draft') ? [`${POLICY} is a draft`] : [];

/**
 * An empty APP_ENV is left to `missing`.
 */
const isUnknown = settings.APP_ENV && settings.APP_ENV !== 'prod';
const unknown = isUnknown ? [`APP_ENV is "${settings.APP_ENV}", neither "prod" nor "stage"`] : [];

const faults = [...unknown, ...missing, ...examples, ...fakes, ...drafts];
if (faults.length) {
  const list = faults.map((fault) => `- ${fault}`).join('\n');
  console.error(`This build can't go to customers yet (docs/release.md):\n${list}`);
  // Setting the exit code, instead of calling `process.exit`, lets Node finish writing the list
  // before it ends with an error.
  process.exitCode = 1;
}
