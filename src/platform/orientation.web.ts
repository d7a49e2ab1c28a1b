import { useWindowDimensions, type ViewStyle } from 'react-native';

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

/** In an upright window the page itself is turned, as if the window were a phone that nobody has turned yet. */
export function useSidewaysStyle(): ViewStyle {
  const { width, height } = useWindowDimensions();
  if (width > height) return { flex: 1 };
  return {
    width: height,
    height: width,
    transformOrigin: 'top left',
    transform: [{ translateX: width }, { rotate: '90deg' }],
  };
}
