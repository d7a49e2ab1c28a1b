const writesComma = (language?: string) => (0.5).toLocaleString(language).includes(',');

/** Returns true if the phone's region, or the browser's language, uses a decimal comma (0,5). */
export function hasDecimalComma(): boolean {
  try {
    return writesComma(globalThis.navigator?.language);
  } catch {
    // Use the default language, because some browsers report invalid language codes such as "en-US@posix".
    return writesComma();
  }
}
