/** Where one value lies in the drawing. */
export type Spot = { x: number; y: number };

const write = ({ x, y }: Spot) => `${x.toFixed(2)} ${y.toFixed(2)}`;

/** A straight line from spot to spot. */
export const linePath = (spots: readonly Spot[]) => `M${spots.map(write).join('L')}`;

/** What lies between that line and the floor. */
export function areaPath(spots: readonly Spot[], floor: number) {
  const corners = [spots.at(-1), spots[0]].map((end) => ({ x: end?.x ?? 0, y: floor }));
  return `${linePath([...spots, ...corners])}Z`;
}
