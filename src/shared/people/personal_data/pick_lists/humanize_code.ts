/** Shows a code as words: "SELF_EMPLOYED" reads "Self employed". Names are no codes. */
export function humanizeCode(code = '') {
  const words = code.toLowerCase().replaceAll('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
}
