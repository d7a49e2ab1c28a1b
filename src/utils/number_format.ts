// The charts call these on the animation thread, hence the worklets.

/** Plain number text of a typed amount. A comma typed last is meant as the decimal point. */
export function removeCommas(text: string): string {
  'worklet';
  return text.endsWith(',') ? `${text.slice(0, -1)}.` : text.replace(/,/g, '');
}

/** Groups the integer part by thousands; a point typed last stays. */
export function addCommas(text: string): string {
  'worklet';
  const [integer = '', decimals] = text.split('.');
  const grouped = removeCommas(integer).replace(/(\d)(?=(\d{3})+(?!\d))/g, '$1,');
  return decimals || text.endsWith('.') ? `${grouped}.${decimals}` : grouped;
}

export function replaceCommaWithDot(text?: string | null): string {
  return (text ?? '').replace(/,/g, '.');
}
