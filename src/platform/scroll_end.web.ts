const STILL = 100;

let timer: ReturnType<typeof setTimeout> | undefined;

/** A browser tells that it scrolls, never that it has come to rest. */
export const onScrollEnd = (run?: () => void) => ({
  onScroll:
    run &&
    (() => {
      clearTimeout(timer);
      timer = setTimeout(run, STILL);
    }),
});
