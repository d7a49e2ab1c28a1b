const STILL = 100;

let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Returns props that make a scroll view call `run` each time scrolling has stopped. Browsers report scrolling but not
 * its end, so a short pause counts as the end.
 */
export const onScrollEnd = (run?: () => void) => ({
  onScroll:
    run &&
    (() => {
      clearTimeout(timer);
      timer = setTimeout(run, STILL);
    }),
});
