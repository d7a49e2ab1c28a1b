const writesComma = (language?: string) => (0.5).toLocaleString(language).includes(',');

/** Returns true if the phone's region, or the browser's language, uses a decimal comma (0,5). */
export function hasDecimalComma(): boolean {
  try {
    return writesComma(globalThis.navigator?.language);
  } catch {
    // Some browsers report an invalid language code such as "en-US@posix". In this case, use the default language.
    return writesComma();
  }
}
