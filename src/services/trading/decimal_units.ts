/**
 * Exact arithmetic that is fast enough for every level of a book: numbers are counted in units of their last
 * decimal place. Those are whole numbers, with which doubles make no error up to 15 digits.
 */

const isWhole = (value: number, units: number) => Math.round(value * units) / units === value;

/** How many units make one: the smallest power of ten that leaves neither number a fraction. */
function unitsInOne(a: number, b: number): number {
  let units = 1;
  while (units < 1e22 && !(isWhole(a, units) && isWhole(b, units))) units *= 10;
  return units;
}

export function addDecimals(a: number, b: number): number {
  const units = unitsInOne(a, b);
  return (Math.round(a * units) + Math.round(b * units)) / units;
}

/** A multiple of a step near a price; `round` makes a whole number of the steps that the price has. */
export function priceOnStep(price: number, step: number, round: (steps: number) => number): number {
  const units = unitsInOne(price, step);
  const unitsInStep = Math.round(step * units);
  return (round(Math.round(price * units) / unitsInStep) * unitsInStep) / units;
}
