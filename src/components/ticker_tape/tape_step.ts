/** Speed of the ticker tape in points per second. */
const SPEED = 20;

/**
 * Returns the next scroll position of the ticker tape. When the tape has reached its end, it starts again from the
 * beginning. It doesn't move if all cards fit on the screen.
 */
export function getNextOffset(offset: number, milliseconds: number, end: number): number {
  'worklet';
  if (end <= 0) return 0;
  const next = Math.max(offset, 0) + (SPEED * milliseconds) / 1000;
  return next > end ? next - end : next;
}
