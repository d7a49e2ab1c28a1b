export type Turn = 'PORTRAIT' | 'LANDSCAPE-LEFT';

/** A page cannot turn its window. */
export const lockToPortrait = async (): Promise<void> => undefined;
export const lockToLandscapeLeft = async (): Promise<void> => undefined;

/** A window made wider than high counts as a phone that was turned. */
export function onTurn(listener: (turn: Turn) => void): () => void {
  const isLandscape = matchMedia('(orientation: landscape)');
  const report = () => listener(isLandscape.matches ? 'LANDSCAPE-LEFT' : 'PORTRAIT');
  isLandscape.addEventListener('change', report);
  return () => isLandscape.removeEventListener('change', report);
}
