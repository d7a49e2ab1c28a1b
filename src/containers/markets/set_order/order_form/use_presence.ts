import { useEffect, useState } from 'react';

/** Sheets have left by then. */
const LEAVE_MS = 600;

/** True while a sheet is shown or on its way out. */
export function usePresence(isVisible: boolean): boolean {
  const [isPresent, setPresent] = useState(isVisible);
  if (isVisible && !isPresent) setPresent(true);
  useEffect(() => {
    if (isVisible) return;
    const timer = setTimeout(() => setPresent(false), LEAVE_MS);
    return () => clearTimeout(timer);
  }, [isVisible]);
  return isPresent;
}
