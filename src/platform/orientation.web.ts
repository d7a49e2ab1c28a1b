import { useWindowDimensions, type ViewStyle } from 'react-native';

export type Orientation = 'PORTRAIT' | 'LANDSCAPE-LEFT';

/** A web page can't rotate its window. */
export const lockToPortrait = async (): Promise<void> => undefined;
export const lockToLandscapeLeft = async (): Promise<void> => undefined;

/**
 * Calls the listener when the window becomes wider than high, or higher than wide. Returns a function that removes it.
 */
export function onOrientationChange(listener: (turn: Orientation) => void): () => void {
  const isLandscape = matchMedia('(orientation: landscape)');
  const report = () => listener(isLandscape.matches ? 'LANDSCAPE-LEFT' : 'PORTRAIT');
  isLandscape.addEventListener('change', report);
  return () => isLandscape.removeEventListener('change', report);
}

/** Returns the style of a page in landscape. In a portrait window, it rotates the page. */
export function useLandscapeStyle(): ViewStyle {
  const { width, height } = useWindowDimensions();
  if (width > height) return { flex: 1 };
  return {
    width: height,
    height: width,
    transformOrigin: 'top left',
    transform: [{ translateX: width }, { rotate: '90deg' }],
  };
}
