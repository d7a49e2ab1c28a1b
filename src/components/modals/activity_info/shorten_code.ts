const START = 12;
const END = 11;

/** Returns the start and the end of a long address or id, by which users can recognise it. */
export const shortenCode = (code: string) =>
  code.length > START + END + 2 ? `${code.slice(0, START)}..${code.slice(-END)}` : code;
