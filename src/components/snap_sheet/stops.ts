/**
 * Time in seconds for which a released sheet is assumed to keep moving at the same speed. The sheet moves to the stop
 * that is closest to the position that it would reach in this time.
 */
const CARRY_SECONDS = 0.15;

/** Returns the stop to which a sheet moves when the user releases it. */
export function nearestStop(stops: readonly number[], position: number, speed: number): number {
  'worklet';
  const aim = position + speed * CARRY_SECONDS;
  return stops.reduce((best, stop) => (Math.abs(stop - aim) < Math.abs(best - aim) ? stop : best));
}

export function clamp(low: number, value: number, high: number): number {
  'worklet';
  return Math.min(Math.max(value, low), high);
}
