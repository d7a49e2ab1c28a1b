import { useEffect, useRef } from 'react';

/** Returns a function that runs an action after a delay, unless the component has been unmounted by then. */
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
