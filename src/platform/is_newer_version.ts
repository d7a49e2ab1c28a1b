/**
 * Returns true if `offered` is a later version than `present`. "1.10" is later than "1.9", and "1.2" equals "1.2.0".
 */
export function isNewerVersion(offered: string, present: string): boolean {
  const numbers = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10) || 0);
  const [a, b] = [numbers(offered), numbers(present)];
  for (let i = 0; i < Math.max(a.length, b.length); i++) {
    const difference = (a[i] ?? 0) - (b[i] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}
