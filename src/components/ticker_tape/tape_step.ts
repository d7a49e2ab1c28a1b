/** In points a second. */
const SPEED = 20;

/** Where the tape goes next: past its end, back to its beginning. It stands still when its cards fit. */
export function nextOffset(offset: number, milliseconds: number, end: number): number {
  'worklet';
  if (end <= 0) return 0;
  const next = Math.max(offset, 0) + (SPEED * milliseconds) / 1000;
  return next > end ? next - end : next;
}
