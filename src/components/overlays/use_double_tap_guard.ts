import { useEffect, useRef, useState } from 'react';
import { DOUBLE_TAP_MS } from '@/utils/double_tap';

/**
 * Ignores the second tap of a double tap. This tap would close a layer that has just opened, or press the page below a
 * layer that has just closed.
 */
export function useDoubleTapGuard(isVisible: boolean, exitMs: number, hide: () => void) {
  const openedAt = useRef(0);
  const [isClosed, setClosed] = useState(false);
  useEffect(() => {
    if (isVisible) {
      openedAt.current = Date.now();
      setClosed(false);
      return;
    }
    const timer = setTimeout(() => setClosed(true), exitMs);
    return () => clearTimeout(timer);
  }, [isVisible, exitMs]);

  return {
    /** True once the closing animation has ended. Touches then reach the page below. */
    isClosed,
    tapBackdrop() {
      if (Date.now() - openedAt.current > DOUBLE_TAP_MS) hide();
    },
  };
}
