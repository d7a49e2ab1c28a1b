/**
 * Converts a code to words: "SELF_EMPLOYED" becomes "Self employed". Don't use it for names, because it changes their
 * case.
 */
export function humanizeCode(code = '') {
  const words = code.toLowerCase().replaceAll('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
}
