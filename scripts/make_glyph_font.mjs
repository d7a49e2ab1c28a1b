/**
 * Creates the app's icon font, and writes the code points of all icons to glyph_codes.ts.
 *
 * To add an icon:
 * 1. If a published icon set contains the icon, add its name to `PUBLISHED`. Otherwise, draw it in src/assets/glyphs
 *    with filled shapes on a 24 × 24 grid, and give it a code point in `OWN`.
 * 2. Run `node scripts/make_glyph_font.mjs`.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { Readable } from 'node:stream';
import { text } from 'node:stream/consumers';
import svg2ttf from 'svg2ttf';
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont';

const OWN = {
  wallet: 0xe900,
  settings: 0xe901,
  trade: 0xe902,
  signout: 0xe903,
  logo: 0xe904,
  star: 0xe905,
  close: 0xe906,
  eye: 0xe907,
  notif: 0xe908,
  contacts: 0xe909,
  support: 0xe90a,
  arrow_back: 0xe90b,
  arrow_forward: 0xe90c,
  arrow_up: 0xe90d,
  simple_arrow_down: 0xe90e,
  change_passsword: 0xe90f,
  finger_settings: 0xe910,
  invite_user: 0xe911,
  mobile_phone: 0xe912,
  advanced_trading: 0xe913,
  open_trade: 0xe91c,
  check: 0xe91d,
  camera: 0xe91e,
  chart_tab: 0xe91f,
  upload: 0xe920,
  curve: 0xe921,
  alarm: 0xe922,
  wallet_staking: 0xe923,
  wallet_sell: 0xe924,
  wallet_buy: 0xe925,
  reccuring_purchase: 0xe926,
};

/**
 * Icons that the app uses from published icon sets. The complete sets contain ten thousand icons, which would slow down
 * each start.
 */
const PUBLISHED = {
  material: [
    'MaterialIcons',
    'add cancel candlestick-chart edit expand-more keyboard-arrow-down location-on',
  ],
  materialCommunity: [
    'MaterialCommunityIcons',
    `account-lock-outline account-multiple-outline account-outline account-question-outline bell call-made
    call-received cancel cellphone-screenshot check clipboard-text-multiple-outline fingerprint gift location-exit
    pencil qrcode-scan reload text-box-multiple-outline`,
  ],
  ant: [
    'AntDesign',
    `adduser areachart arrowright check clockcircle clockcircleo close delete gift linechart minus plus pluscircle
    questioncircle`,
  ],
  feather: ['Feather', 'arrow-left check check-square copy edit plus-circle search trash-2 trending-up x'],
  octicons: ['Octicons', 'trashcan triangle-down'],
  entypo: ['Entypo', 'back-in-time dots-three-vertical info info-with-circle stopwatch user'],
  fontAwesome: ['FontAwesome', 'angle-double-down chevron-right exclamation graduation-cap search user'],
  fontAwesome5: ['FontAwesome5Free', ''],
  ionicons: [
    'Ionicons',
    `checkmark-done checkmark-sharp close ios-create-outline options-sharp play-circle-outline settings-sharp
    stop-circle-outline swap-horizontal-sharp trash-outline`,
  ],
  simple: ['SimpleLineIcons', 'options-vertical size-actual size-fullscreen'],
};

// Old and new names of icons that were renamed in `@expo/vector-icons`.
const RENAMED = {
  adduser: 'user-add',
  areachart: 'area-chart',
  arrowright: 'arrow-right',
  clockcircle: 'clock-circle',
  clockcircleo: 'clock-circle',
  'ios-create-outline': 'create-outline',
  linechart: 'line-chart',
  pluscircle: 'plus-circle',
  questioncircle: 'question-circle',
  trashcan: 'trash',
};

const root = new URL('../', import.meta.url);
const glyphs = new URL('src/assets/glyphs/', root);

const glyphNames = readdirSync(glyphs).map((file) => file.replace('.svg', ''));
const glyphsWithoutCode = glyphNames.filter((name) => !OWN[name]);
if (glyphsWithoutCode.length)
  throw new Error(`Give these glyphs a code point: ${glyphsWithoutCode.join(', ')}`);

const font = new SVGIcons2SVGFontStream({
  fontName: 'icomoon',
  fontHeight: 1024,
  normalize: true,
  round: 10,
  log: () => {},
});
const fontText = text(font);
for (const [name, code] of Object.entries(OWN)) {
  const glyph = Readable.from([readFileSync(new URL(`${name}.svg`, glyphs))]);
  glyph.metadata = { name, unicode: [String.fromCodePoint(code)] };
  font.write(glyph);
}
font.end();
// The font contains this fixed date, so that the same drawings always produce the same file.
const ttf = svg2ttf(await fontText, { ts: 0, description: 'QOVA glyphs', url: '' });
writeFileSync(new URL('src/assets/fonts/icomoon.ttf', root), ttf.buffer);

const require = createRequire(import.meta.url);
const codes = { svgIcon: OWN };
for (const [set, [file, names]] of Object.entries(PUBLISHED)) {
  const all = require(`@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/${file}.json`);
  codes[set] = {};
  for (const name of names.match(/\S+/g) ?? []) {
    codes[set][name] = all[name] ?? all[RENAMED[name]];
    if (!codes[set][name]) throw new Error(`${file} has no glyph "${name}"`);
  }
}

const key = (name) => (/^\w+$/.test(name) ? name : `'${name}'`);
const table = (set) => Object.entries(set).map(([name, code]) => `    ${key(name)}: ${code},\n`);
const sets = Object.entries(codes).map(([name, set]) => `  ${name}: {\n${table(set).join('')}  },\n`);
writeFileSync(
  new URL('src/components/icons/glyph_codes.ts', root),
  `// Generated by scripts/make_glyph_font.mjs. Add new icons there.\nexport const GLYPH_CODES = {\n${sets.join('')}};\n`,
);
