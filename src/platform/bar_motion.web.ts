/** A browser has no thread for springs, and each bar that glides costs the keys of the form beside it: they jump. */
export const barTo = (width: number): number => width;
