/** For a scroll view: runs each time that a scroll has run out. */
export const onScrollEnd = (run?: () => void) => ({ onMomentumScrollEnd: run });
