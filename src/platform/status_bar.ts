import { useEffect } from 'react';
import { StatusBar } from 'react-native';

/** Dark areas that are currently below the status bar, one object for each component. */
const darkAreas = new Set<object>();

/** Makes the status bar icons light while `isWanted` is true in at least one component. Otherwise, they are dark. */
export function useLightStatusBarIcons(isWanted: boolean): void {
  useEffect(() => {
    const area = {};
    const show = () => StatusBar.setBarStyle(darkAreas.size ? 'light-content' : 'dark-content', true);
    if (isWanted) darkAreas.add(area);
    show();
    return () => {
      if (darkAreas.delete(area)) show();
    };
  }, [isWanted]);
}
