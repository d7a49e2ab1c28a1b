import { useWindowDimensions, type ViewStyle } from 'react-native';

export type Orientation = 'PORTRAIT' | 'LANDSCAPE-LEFT';

/** Does nothing, because a web page can't rotate its window. */
export const lockToPortrait = async (): Promise<void> => undefined;
export const lockToLandscapeLeft = async (): Promise<void> => undefined;

/** Returns true, because a browser window can have any shape. */
export const useUprightWindow = () => true;

/**
 * Calls the listener when the browser window changes between portrait and landscape. Returns a function that removes
 * the listener.
 */
export function onOrientationChange(listener: (turn: Orientation) => void): () => void {
  const isLandscape = matchMedia('(orientation: landscape)');
  const report = () => listener(isLandscape.matches ? 'LANDSCAPE-LEFT' : 'PORTRAIT');
  isLandscape.addEventListener('change', report);
  return () => isLandscape.removeEventListener('change', report);
}

/**
 * Returns the style of a page that is shown in landscape. If the browser window is in portrait, the style rotates the
 * page.
 */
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
