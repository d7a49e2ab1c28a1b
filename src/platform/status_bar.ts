import { useEffect } from 'react';
import { StatusBar } from 'react-native';

/** Contains one object for each component that currently has a dark area behind the status bar. */
const darkAreas = new Set<object>();

/**
 * Makes the status bar icons light while at least one component calls this hook with true. Otherwise, the icons are
 * dark.
 */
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
