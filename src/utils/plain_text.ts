const PLAIN: [RegExp, string][] = [
  [/[‘’‚‛ʼ′]/g, "'"],
  [/[“”„‟″«»]/g, '"'],
  [/[‐‑‒–—―−]/g, '-'],
  [/…/g, '...'],
  [/[^\S\r\n]/g, ' '],
];

/**
 * Replaces typographic characters, which phones insert while the user types, with plain ones: “It’s” becomes "It's".
 */
export const plainText = (text: string): string =>
  PLAIN.reduce((known, [signs, plain]) => known.replace(signs, plain), text);
