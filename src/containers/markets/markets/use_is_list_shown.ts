import { useEffect, useState } from 'react';

/** The screen has come to rest by then. */
const LIST_DELAY = 400;

/** Drawing the list at once would hold up the way to it. */
export function useIsListShown(): boolean {
  const [isListShown, setIsListShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsListShown(true), LIST_DELAY);
    return () => clearTimeout(timer);
  }, []);
  return isListShown;
}
