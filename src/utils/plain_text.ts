const PLAIN: [RegExp, string][] = [
  [/[‘’‚‛ʼ′]/g, "'"],
  [/[“”„‟″«»]/g, '"'],
  [/[‐‑‒–—―−]/g, '-'],
  [/…/g, '...'],
  [/[^\S\r\n]/g, ' '],
];

/** Replaces the typographic characters that phones insert: “It’s” becomes "It's". */
export const plainText = (text: string): string =>
  PLAIN.reduce((known, [signs, plain]) => known.replace(signs, plain), text);
