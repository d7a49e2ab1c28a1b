import { touchGuard } from './touch_guard';

/**
 * Makes the touch guard work in browsers, which report a tap twice: as a touch, and then as a click on the element that is
 * under the finger by now. Stops the clicks of ignored touches, and those on elements that have appeared during the touch.
 * Returns a function that ends this.
 */
export function followBrowserTaps(): () => void {
  const listeners = new AbortController();
  const options = { capture: true, signal: listeners.signal };
  /** Element on which the touch of the next click has started. Undefined for a mouse. */
  let touched: Node | undefined;

  const startTouch = ({ target }: TouchEvent) => {
    touched = target as Node;
    touchGuard.startBrowserTouch();
    // Listen on the element itself. If it disappears during the touch, the window doesn't receive the end of the touch.
    for (const end of ['touchend', 'touchcancel'])
      touched.addEventListener(end, touchGuard.endBrowserTouch, { once: true });
  };
  // A `mousedown` event could also belong to a touch.
  const pressMouse = ({ pointerType }: PointerEvent) => {
    if (pointerType === 'touch') return;
    touched = undefined; // the latest touch had no click if the user has scrolled
    touchGuard.startBrowserTouch();
  };
  const click = (event: MouseEvent) => {
    const clicked = event.target as Node;
    const isStray = touched && !touched.contains(clicked) && !clicked.contains(touched);
    touched = undefined;
    if (touchGuard.handleBrowserClick() || isStray) event.stopPropagation();
  };
  window.addEventListener('touchstart', startTouch, options);
  window.addEventListener('pointerdown', pressMouse, options);
  window.addEventListener('mouseup', touchGuard.endBrowserTouch, options);
  window.addEventListener('click', click, options);
  return () => listeners.abort();
}
