/** Returns props that make a scroll view call `run` each time scrolling has stopped. */
export const onScrollEnd = (run?: () => void) => ({ onMomentumScrollEnd: run });
