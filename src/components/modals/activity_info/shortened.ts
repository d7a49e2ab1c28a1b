const START = 12;
const END = 11;

/** The two ends of an address or an id, by which people tell them apart. A short one stays whole. */
export const shortened = (code: string) =>
  code.length > START + END + 2 ? `${code.slice(0, START)}..${code.slice(-END)}` : code;
