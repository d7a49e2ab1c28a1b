/** Returns props for a scroll view that call `run` each time scrolling has stopped. */
export const onScrollEnd = (run?: () => void) => ({ onMomentumScrollEnd: run });
