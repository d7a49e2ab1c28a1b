import { useEffect, useRef } from 'react';

/** Returns true while the component renders for the first time. */
export function useIsFirstFetch(): boolean {
  const isFirst = useRef(true);
  useEffect(() => {
    isFirst.current = false;
  }, []);
  return isFirst.current;
}
