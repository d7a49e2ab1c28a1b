import { useEffect, useRef, useState } from 'react';
import { DOUBLE_TAP_MS } from '@/utils/double_tap';

/** Keeps the second tap of a double tap from a layer that the first one has opened, and from what lies below it. */
export function useStrayTaps(isVisible: boolean, exitMs: number, hide: () => void) {
  const openedAt = useRef(0);
  const [isLetGo, setLetGo] = useState(false);
  useEffect(() => {
    if (isVisible) {
      openedAt.current = Date.now();
      setLetGo(false);
      return;
    }
    const timer = setTimeout(() => setLetGo(true), exitMs);
    return () => clearTimeout(timer);
  }, [isVisible, exitMs]);

  return {
    /** The layer is no longer seen, and lets touches through. */
    isLetGo,
    tapBackdrop() {
      if (Date.now() - openedAt.current > DOUBLE_TAP_MS) hide();
    },
  };
}
