import type { ServerResponse } from 'node:http';
import { crc32, deflateSync } from 'node:zlib';
import type { World } from './types';

/**
 * Draws the icons of products: a disc in the product's colour with the first letter of its symbol. The icons are PNG
 * files, because phones can't show SVG images.
 */

const SIZE = 96;
const STROKE = 0.065;

type Point = [x: number, y: number];

/** Returns points along an ellipse. Angles are in eighths of a full turn, clockwise from the right. */
const arc = (x: number, y: number, rx: number, ry: number, from: number, to: number): Point[] =>
  Array.from({ length: 13 }, (_, i) => {
    const angle = ((from + ((to - from) * i) / 12) * Math.PI) / 4;
    return [x + rx * Math.cos(angle), y + ry * Math.sin(angle)];
  });

/**
 * The lines that form each letter. Coordinates are fractions of the icon's size, and letters lie between 0.3 and 0.7.
 */
const LETTERS: Record<string, Point[][]> = {
  A: [
    [
      [0.32, 0.7],
      [0.5, 0.3],
      [0.68, 0.7],
    ],
    [
      [0.38, 0.57],
      [0.62, 0.57],
    ],
  ],
  B: [
    [
      [0.38, 0.3],
      [0.38, 0.7],
    ],
    [[0.38, 0.3], ...arc(0.53, 0.395, 0.1, 0.095, -2, 2), [0.38, 0.49]],
    [[0.38, 0.49], ...arc(0.54, 0.595, 0.115, 0.105, -2, 2), [0.38, 0.7]],
  ],
  C: [arc(0.52, 0.5, 0.18, 0.2, -1.3, -6.7)],
  D: [[[0.37, 0.3], ...arc(0.48, 0.5, 0.18, 0.2, -2, 2), [0.37, 0.7], [0.37, 0.3]]],
  E: [
    [
      [0.63, 0.3],
      [0.39, 0.3],
      [0.39, 0.7],
      [0.63, 0.7],
    ],
    [
      [0.39, 0.5],
      [0.59, 0.5],
    ],
  ],
  H: [
    [
      [0.34, 0.3],
      [0.34, 0.7],
    ],
    [
      [0.66, 0.3],
      [0.66, 0.7],
    ],
    [
      [0.34, 0.5],
      [0.66, 0.5],
    ],
  ],
  L: [
    [
      [0.4, 0.3],
      [0.4, 0.7],
      [0.64, 0.7],
    ],
  ],
  M: [
    [
      [0.32, 0.7],
      [0.32, 0.3],
      [0.5, 0.56],
      [0.68, 0.3],
      [0.68, 0.7],
    ],
  ],
  S: [[...arc(0.5, 0.4, 0.13, 0.1, -1, -6), ...arc(0.5, 0.6, 0.13, 0.1, -2, 3)]],
  U: [[[0.35, 0.3], ...arc(0.5, 0.54, 0.15, 0.16, 4, 0), [0.65, 0.3]]],
  X: [
    [
      [0.35, 0.3],
      [0.65, 0.7],
    ],
    [
      [0.65, 0.3],
      [0.35, 0.7],
    ],
  ],
};

const iconCache = new Map<string, Buffer>();

export function serveIcon(world: World, path: string, response: ServerResponse) {
  const symbol = path.replace(/^\/icons\/|\.png$/g, '');
  const product = world.config.products.find((one) => one.symbol === symbol);
  if (!product) return response.writeHead(404).end();
  const icon = iconCache.get(symbol) ?? draw(product.color, LETTERS[symbol.charAt(0)] ?? []);
  iconCache.set(symbol, icon);
  response.writeHead(200, { 'content-type': 'image/png', 'cache-control': 'max-age=86400' }).end(icon);
}

function draw(color: string, letter: Point[][]): Buffer {
  const disc = [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
  const lines = letter.flatMap((points) =>
    points.slice(1).map((point, i) => [points[i] ?? point, point] as const),
  );
  const rows = new Uint8Array(SIZE * (1 + 4 * SIZE));
  let at = 0;
  for (let row = 0; row < SIZE; row++) {
    at++;
    for (let column = 0; column < SIZE; column++) {
      const [x, y] = [(column + 0.5) / SIZE, (row + 0.5) / SIZE];
      let nearest = 1;
      for (const [from, to] of lines) nearest = Math.min(nearest, getDistance(x, y, from, to));
      const ink = getPixelCoverage(STROKE / 2 - nearest);
      const light = 1.06 - 0.12 * y;
      for (const part of disc) rows[at++] = Math.min(255, part * light * (1 - ink) + 255 * ink);
      rows[at++] = 255 * getPixelCoverage(0.49 - Math.hypot(x - 0.5, y - 0.5));
    }
  }
  return encodePng(rows, SIZE, SIZE);
}

/** Returns the share of a pixel that lies inside a shape, from 0 to 1. This makes the shape's edge smooth. */
const getPixelCoverage = (depth: number) => Math.max(0, Math.min(1, depth * SIZE + 0.5));

function getDistance(x: number, y: number, [ax, ay]: Point, [bx, by]: Point): number {
  const [dx, dy] = [bx - ax, by - ay];
  const part = Math.max(0, Math.min(1, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy || 1)));
  return Math.sqrt((x - ax - part * dx) ** 2 + (y - ay - part * dy) ** 2);
}

/**
 * Encodes an image as PNG. Each row starts with a byte for its filter type, which is 0 (none). The pixels follow, with
 * four bytes each for red, green, blue and opacity.
 */
export function encodePng(rows: Uint8Array, width: number, height: number): Buffer {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 6], 8);
  const chunk = (name: string, data: Uint8Array) => {
    const body = Buffer.concat([Buffer.from(name), data]);
    const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)];
    length.writeUInt32BE(data.length);
    sum.writeUInt32BE(crc32(body));
    return Buffer.concat([length, body, sum]);
  };
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  return Buffer.concat([
    signature,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
