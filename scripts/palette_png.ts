import { crc32, deflateSync } from 'node:zlib';

interface Colour {
  rgba: Buffer;
  count: number;
  index: number;
}

/** A group of similar colours, which will share one entry in the image's palette. */
interface Group {
  colours: Colour[];
  pixels: number;
  /** Index of the colour channel (0 red, 1 green, 2 blue, 3 opacity) in which the colours of this group differ most. */
  channel: number;
  /** Estimated loss of image quality if all colours of this group are replaced with one colour. */
  loss: number;
}

const readChannel = (rgba: Buffer, channel: number) => rgba.readUInt8(channel);

function createGroup(colours: Colour[]): Group {
  const pixels = colours.reduce((sum, { count }) => sum + count, 0);
  const ranges = [0, 1, 2, 3].map((i) => {
    // Multiply colours by their opacity, because differences between almost transparent colours are hardly visible.
    const values = colours.map(({ rgba }) =>
      i < 3 ? (readChannel(rgba, i) * readChannel(rgba, 3)) / 255 : readChannel(rgba, 3),
    );
    return Math.max(...values) - Math.min(...values);
  });
  const range = Math.max(...ranges);
  return { colours, pixels, channel: ranges.indexOf(range), loss: range * Math.sqrt(pixels) };
}

function splitGroup({ colours, pixels, channel }: Group): Group[] {
  const sorted = [...colours].sort((a, b) => readChannel(a.rgba, channel) - readChannel(b.rgba, channel));
  let left = pixels / 2;
  let middle = 0;
  while (left > 0) left -= sorted[middle++]?.count ?? left;
  const cut = Math.min(middle, sorted.length - 1);
  return [createGroup(sorted.slice(0, cut)), createGroup(sorted.slice(cut))];
}

function getAverageColour({ colours, pixels }: Group): number[] {
  return [0, 1, 2, 3].map((i) =>
    Math.round(colours.reduce((sum, { rgba, count }) => sum + readChannel(rgba, i) * count, 0) / pixels),
  );
}

function countColours(pixels: Buffer): Map<number, Colour> {
  const colours = new Map<number, Colour>();
  for (let i = 0; i < pixels.length; i += 4) {
    const key = pixels.readUInt32BE(i);
    const known = colours.get(key);
    if (known) known.count++;
    else colours.set(key, { rgba: pixels.subarray(i, i + 4), count: 1, index: 0 });
  }
  return colours;
}

function toUint32Bytes(...values: number[]): Buffer {
  const buffer = Buffer.alloc(values.length * 4);
  values.forEach((value, i) => {
    buffer.writeUInt32BE(value, i * 4);
  });
  return buffer;
}

function createChunk(name: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(name), data]);
  return Buffer.concat([toUint32Bytes(data.length), body, toUint32Bytes(crc32(body))]);
}

/**
 * Encodes a PNG with up to 256 colours. The file is a third as large as one with all colours, and drawings look the
 * same.
 */
export function palettePng(pixels: Buffer, width: number, height: number): Buffer {
  const colours = countColours(pixels);
  let groups = [createGroup([...colours.values()])];
  while (groups.length < 256) {
    const worst = groups.reduce((a, b) => (b.loss > a.loss ? b : a));
    if (!worst.loss) break;
    groups = [...groups.filter((one) => one !== worst), ...splitGroup(worst)];
  }
  groups.forEach((one, index) => {
    for (const colour of one.colours) colour.index = index;
  });

  // Each row starts with a byte for its filter type, which is 0 (none).
  const rows = Buffer.alloc((width + 1) * height);
  for (let i = 0; i < width * height; i++) {
    rows[i + Math.floor(i / width) + 1] = colours.get(pixels.readUInt32BE(i * 4))?.index ?? 0;
  }
  const palette = groups.map(getAverageColour);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    createChunk('IHDR', Buffer.concat([toUint32Bytes(width, height), Buffer.from([8, 3, 0, 0, 0])])),
    createChunk('PLTE', Buffer.from(palette.flatMap((rgba) => rgba.slice(0, 3)))),
    createChunk('tRNS', Buffer.from(palette.flatMap((rgba) => rgba.slice(3)))),
    createChunk('IDAT', deflateSync(rows, { level: 9 })),
    createChunk('IEND', Buffer.alloc(0)),
  ]);
}
