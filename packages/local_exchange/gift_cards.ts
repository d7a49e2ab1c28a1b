import type { ServerResponse } from 'node:http';
import { encodePng } from './icons';
import { OCCASIONS } from './rest/transfers';

const [WIDTH, HEIGHT] = [400, 300];

/** Colours of the wrapping paper and the ribbon, for each gift card. */
const COLORS: [paper: number, ribbon: number][] = [
  [0x2e5fe6, 0xffd166],
  [0xc23b5a, 0xf7f3e3],
  [0x1f7a5c, 0xf28482],
  [0x6a3fa0, 0x9be7d8],
];

/** Serves the image of a gift card, which shows a wrapped present. Each card has different colours. */
export function serveGiftCard(path: string, response: ServerResponse) {
  const file = path.replace('/gifts/', '');
  const place = OCCASIONS.flatMap(({ templates }) => templates).indexOf(file);
  const colors = COLORS[place % COLORS.length];
  if (!colors) return response.writeHead(404).end();
  const headers = { 'content-type': 'image/png', 'cache-control': 'max-age=86400' };
  return response.writeHead(200, headers).end(draw(...colors));
}

function draw(paper: number, ribbon: number): Buffer {
  const rows = new Uint8Array(HEIGHT * (1 + 4 * WIDTH));
  let at = 0;
  for (let y = 0; y < HEIGHT; y++) {
    at++;
    for (let x = 0; x < WIDTH; x++) {
      const color = isRibbon(x, y) ? ribbon : paper;
      const light = 1.1 - (0.3 * (x + y)) / (WIDTH + HEIGHT);
      for (const shift of [16, 8, 0]) rows[at++] = Math.min(255, ((color >> shift) & 255) * light);
      rows[at++] = 255;
    }
  }
  return encodePng(rows, WIDTH, HEIGHT);
}

/** Returns true if a point in the image of a gift card belongs to the ribbon around the present. */
function isRibbon(x: number, y: number): boolean {
  const [dx, dy] = [Math.abs(x - 260), y - 130];
  const loop = Math.hypot(dx - 42, (dy + 28) * 1.5);
  return dx < 14 || Math.abs(dy) < 14 || (loop < 44 && loop > 24);
}
