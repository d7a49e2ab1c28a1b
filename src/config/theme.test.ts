import { COLORS, INK, INK_ON_DARK, labelOn } from './theme';

/**
 * Returns the contrast ratio of two colours. Accessibility guidelines require at least 4.5 for text and 3 for the
 * borders of controls.
 */
function contrast(a: string, b: string) {
  const light = (hex: string) => {
    const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) => {
      const part = Number.parseInt(hex.slice(at, at + 2), 16) / 255;
      return part <= 0.04 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
    });
    return 0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05;
  };
  return Math.max(light(a), light(b)) / Math.min(light(a), light(b));
}

const { WHITE, CATSKILL, CATSKILL_WHITE, ATHENS_GRAY, SELAGO, HAITI, PORT, PORT_GORE_LIGHT, RHINO } = COLORS;

test.each([
  ['light', INK, [WHITE, CATSKILL, CATSKILL_WHITE, ATHENS_GRAY, SELAGO]],
  ['dark', INK_ON_DARK, [HAITI, PORT, PORT_GORE_LIGHT, RHINO]],
])('small text has enough contrast on every %s background', (_, inks, backgrounds) => {
  const faint = Object.entries(inks).flatMap(([name, ink]) =>
    backgrounds.filter((ground) => contrast(ink, ground) < 4.5).map((ground) => `${name} on ${ground}`),
  );
  expect(faint).toEqual([]);
});

const { CORNFLOWER_BLUE, HAVELOCK_BLUE, PICTON_BLUE, TRADEWIND, DOWNY, KEPPEL, FROLY, MANDY } = COLORS;

test.each([
  ['standard buttons', [CORNFLOWER_BLUE, HAVELOCK_BLUE]],
  ['flat blue buttons and bubbles', [PICTON_BLUE]],
  ['buy buttons', [DOWNY, KEPPEL]],
  ['sell and delete buttons, and errors', [FROLY, MANDY]],
  ['success messages', [TRADEWIND]],
  ['deposit buttons of wallets', [COLORS.WILD_BLUE_YONDER_B, COLORS.KIMBERLY_B]],
  ['selected items', [RHINO, COLORS.BIG_STONE, COLORS.PORT_GORE]],
  ['order types', [RHINO, PORT_GORE_LIGHT]],
  ['warnings', [INK.fall]],
])('labels have enough contrast on %s', (_, fills) => {
  // A gradient has only one label colour, so it must be readable on both ends of the gradient.
  const label = labelOn(fills[0]);
  expect(fills.filter((fill) => contrast(label, fill) < 4.5)).toEqual([]);
});
