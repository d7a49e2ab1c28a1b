import { useEffect, useState } from 'react';

/** Time in ms until a closing sheet has left the screen. */
const LEAVE_MS = 600;

/** Returns true while a sheet is visible, including its closing animation. */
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
