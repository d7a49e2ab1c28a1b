/** How far a quick finger carries the sheet on, in seconds of its speed. */
const CARRY = 0.15;

/** The stop that a sheet goes to when it is let go. */
export function nearestStop(stops: readonly number[], position: number, speed: number): number {
  'worklet';
  const aim = position + speed * CARRY;
  return stops.reduce((best, stop) => (Math.abs(stop - aim) < Math.abs(best - aim) ? stop : best));
}

export function between(low: number, value: number, high: number): number {
  'worklet';
  return Math.min(Math.max(value, low), high);
}
