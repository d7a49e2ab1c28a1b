import { COLORS } from './theme';

/** How much lighter one colour is than the other, as people see it: body text wants 4.5. */
function contrast(a: string, b: string) {
  const light = (hex: string) => {
    const [red, green, blue] = [1, 3, 5].map((at) => {
      const part = Number.parseInt(hex.slice(at, at + 2), 16) / 255;
      return part <= 0.04 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
    });
    return 0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05;
  };
  return Math.max(light(a), light(b)) / Math.min(light(a), light(b));
}

test.each([
  ['HAITI', 'WHITE'],
  ['COMET', 'WHITE'],
  ['WATERLOO', 'WHITE'],
  ['KIMBERLY_B', 'WHITE'],
  ['WILD_BLUE_YONDER_B', 'WHITE'],
  ['MARTINIQUE', 'WHITE'],
  ['LINK', 'WHITE'],
  ['WHITE', 'PORT'],
  ['AMETHYST_SMOKE', 'PORT'],
] as const)('%s can be read on %s', (text, ground) => {
  expect(contrast(COLORS[text], COLORS[ground])).toBeGreaterThan(4.5);
});
