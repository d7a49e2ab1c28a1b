// These are worklets because the charts call them on the animation thread.

/** Removes grouping commas from a typed amount. A trailing comma becomes a decimal point. */
export function removeCommas(text: string): string {
  'worklet';
  return text.endsWith(',') ? `${text.slice(0, -1)}.` : text.replace(/,/g, '');
}

/** Groups the integer part by thousands and keeps a trailing decimal point. */
export function addCommas(text: string): string {
  'worklet';
  const [integer = '', decimals] = text.split('.');
  const grouped = removeCommas(integer).replace(/(\d)(?=(\d{3})+(?!\d))/g, '$1,');
  return decimals || text.endsWith('.') ? `${grouped}.${decimals}` : grouped;
}

export function replaceCommaWithDot(text?: string | null): string {
  return (text ?? '').replace(/,/g, '.');
}
