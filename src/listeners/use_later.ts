import { useEffect, useRef } from 'react';

/** Runs an action after a while, unless the component has gone by then. */
export function useLater() {
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  return (action: () => void, ms: number) => {
    setTimeout(() => {
      if (!isGone.current) action();
    }, ms);
  };
}
