import { useEffect } from 'react';
import { StatusBar } from 'react-native';

/** Whatever dark lies under the status bar. */
const dark = new Set<object>();

/** The status bar's signs are light for as long as anybody wants that, and dark otherwise. */
export function useLightSigns(isWanted: boolean): void {
  useEffect(() => {
    const me = {};
    const show = () => StatusBar.setBarStyle(dark.size ? 'light-content' : 'dark-content', true);
    if (isWanted) dark.add(me);
    show();
    return () => {
      if (dark.delete(me)) show();
    };
  }, [isWanted]);
}
