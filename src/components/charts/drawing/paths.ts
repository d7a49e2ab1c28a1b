/** Position of a value in a chart, measured from the top left corner. */
export type Spot = { x: number; y: number };

const formatSpot = ({ x, y }: Spot) => `${x.toFixed(2)} ${y.toFixed(2)}`;

/** Returns an SVG path that connects all positions with straight lines. */
export const linePath = (spots: readonly Spot[]) => `M${spots.map(formatSpot).join('L')}`;

/** Returns the SVG path of the area below a chart line. `floor` is the vertical position of the chart's bottom edge. */
export function areaPath(spots: readonly Spot[], floor: number) {
  const corners = [spots.at(-1), spots[0]].map((end) => ({ x: end?.x ?? 0, y: floor }));
  return `${linePath([...spots, ...corners])}Z`;
}
