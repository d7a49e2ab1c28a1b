/**
 * Differences between the clocks of up to a minute are ignored, in ms. Otherwise, each slow response would change the
 * time by some seconds.
 */
const TOLERANCE_MS = 60_000;

/** How far the exchange's clock is ahead of the phone's clock, in ms. */
let lead = 0;

/** Compares the clocks. `date` is the `Date` header of a response that has just arrived. */
export function compareClocks(date: unknown) {
  const difference = Date.parse(String(date)) - Date.now();
  if (!Number.isNaN(difference)) lead = Math.abs(difference) > TOLERANCE_MS ? difference : 0;
}

/**
 * Returns the current time by the exchange's clock, in ms. Use it for deadlines that the exchange checks, because
 * phones' clocks are often wrong.
 */
export const serverNow = () => Date.now() + lead;
