const PLAIN: [RegExp, string][] = [
  [/[‘’‚‛ʼ′]/g, "'"],
  [/[“”„‟″«»]/g, '"'],
  [/[‐‑‒–—―−]/g, '-'],
  [/…/g, '...'],
  [/[^\S\r\n]/g, ' '],
];

/** The signs that phones type by themselves, as a keyboard has them: “It’s” becomes "It's". */
export const plainText = (text: string): string =>
  PLAIN.reduce((known, [signs, plain]) => known.replace(signs, plain), text);
