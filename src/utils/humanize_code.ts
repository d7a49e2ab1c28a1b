/**
 * Converts a code to words. For example, "SELF_EMPLOYED" becomes "Self employed". Don't use this for names, because it
 * changes upper and lower case.
 */
export function humanizeCode(code = '') {
  const words = code.toLowerCase().replaceAll('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
}
