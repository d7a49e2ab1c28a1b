const writesComma = (language?: string) => (0.5).toLocaleString(language).includes(',');

/** Whether this phone's region writes 0,5. In a browser its language counts. */
export function hasDecimalComma(): boolean {
  try {
    return writesComma(globalThis.navigator?.language);
  } catch {
    return writesComma(); // some browsers name a language as their system does: "en-US@posix"
  }
}
