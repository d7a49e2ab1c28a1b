/** Returns props for a scroll view. These props call `run` each time scrolling has stopped. */
export const onScrollEnd = (run?: () => void) => ({ onMomentumScrollEnd: run });
