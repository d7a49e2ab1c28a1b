/**
 * Converts each SVG in src/assets/drawings to PNG files with three resolutions in src/assets/images. After changing a
 * drawing, run `npx tsx scripts/make_images.ts`.
 */
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { launchChromium } from '../test/browser/support/chromium';
import { palettePng } from './palette_png';

const ASSETS = path.join(__dirname, '../src/assets');
const INTER = path.join(ASSETS, 'fonts/Inter-SemiBold.ttf');

// The app shows the initials of banks instead of their logos, because the logos are trademarks.
const BANKS = {
  bom: 'BM',
  scotiabank: 'NS',
  rbc: 'RB',
  td_bank: 'TD',
  national: 'NB',
  cibc: 'CI',
  hsbc: 'HS',
  cwb: 'CW',
  laurentian_bank: 'LB',
  atb: 'AT',
  desjardins_group: 'DG',
  digital_commerce_bank: 'DC',
  eq_bank: 'EQ',
  manulife_bank: 'MB',
  simplii_financial: 'SF',
  tangerine_bank: 'TB',
};

/**
 * Returns all images as SVG, by file name. Some drawings are used for several images with different colours or text.
 */
function collectImages(): Map<string, string> {
  const all = new Map<string, string>();
  const drawings = readdirSync(path.join(ASSETS, 'drawings'), { recursive: true, encoding: 'utf8' });
  for (const file of drawings.filter((name) => name.endsWith('.svg'))) {
    const name = file.replace('.svg', '');
    const svg = readFileSync(path.join(ASSETS, 'drawings', file), 'utf8');
    if (name === 'banks/bank') {
      for (const [bank, initials] of Object.entries(BANKS))
        all.set(`banks/${bank}`, svg.replace('XX', initials));
      continue;
    }
    all.set(name, svg);
    // Some images also need a version in different colours. The app shows it when an account or employment type is
    // selected, and when a payment method has a light background.
    if (/^(account|employment)Type/.test(name))
      all.set(`${name}Active`, svg.replaceAll('#A2A9BC', '#63b3ee'));
    if (/^(wire|bank|bankdraft)$/.test(name))
      all.set(`${name}_active`, svg.replaceAll('#FFFFFF', '#2C2F58').replaceAll('#63b3ee', '#41a0e5'));
  }
  return all;
}

/**
 * Returns the resolutions in which an image is needed. System icons have a fixed size, and blurred or stretched images
 * don't need a high resolution.
 */
function getScales(name: string): number[] {
  if (/^app|shadow/.test(name)) return [1];
  return name.endsWith('Bg') ? [1, 2] : [1, 2, 3];
}

// Adds the Inter font to an SVG, because an SVG that is used as an image can't access the fonts of its page.
function embedFont(svg: string): string {
  if (!svg.includes('<text')) return svg;
  const font = `data:font/ttf;base64,${readFileSync(INTER, 'base64')}`;
  return svg.replace('>', `><style>@font-face { font-family: Inter; src: url(${font}) }</style>`);
}

/** Converts an SVG to the pixels of an image. Runs in the browser. */
async function drawImage({ svg, scale }: { svg: string; scale: number }) {
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await image.decode();
  const canvas = document.createElement('canvas');
  canvas.width = image.width * scale;
  canvas.height = image.height * scale;
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  const { data, width, height } = context.getImageData(0, 0, canvas.width, canvas.height);
  let text = '';
  for (let i = 0; i < data.length; i += 8192) text += String.fromCharCode(...data.subarray(i, i + 8192));
  return { pixels: btoa(text), width, height };
}

async function main() {
  const browser = await launchChromium();
  const page = await browser.newPage();
  for (const [name, svg] of collectImages()) {
    const file = path.join(ASSETS, name.startsWith('app/') ? '' : 'images', name);
    mkdirSync(path.dirname(file), { recursive: true });
    for (const scale of getScales(name)) {
      const { pixels, width, height } = await page.evaluate(drawImage, { svg: embedFont(svg), scale });
      const density = scale > 1 ? `@${scale}x` : '';
      writeFileSync(`${file}${density}.png`, palettePng(Buffer.from(pixels, 'base64'), width, height));
    }
  }
  await browser.close();
}

void main();
