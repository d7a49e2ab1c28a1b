/**
 * Exact arithmetic that is fast enough for every price level of an order book. Calculates with whole numbers, which
 * floats represent exactly up to 15 digits. For example, it adds 0.7 and 0.1 as 7 and 1, and divides the sum by 10.
 */

const isWhole = (value: number, units: number) => Math.round(value * units) / units === value;

/** Returns the smallest power of ten that turns both numbers into whole numbers. */
function unitsInOne(a: number, b: number): number {
  let units = 1;
  while (units < 1e22 && !(isWhole(a, units) && isWhole(b, units))) units *= 10;
  return units;
}

export function addDecimals(a: number, b: number): number {
  const units = unitsInOne(a, b);
  return (Math.round(a * units) + Math.round(b * units)) / units;
}

/** Rounds a price to a multiple of `step`. `round` determines the direction, for example `Math.floor`. */
export function priceOnStep(price: number, step: number, round: (steps: number) => number): number {
  const units = unitsInOne(price, step);
  const unitsInStep = Math.round(step * units);
  return (round(Math.round(price * units) / unitsInStep) * unitsInStep) / units;
}
