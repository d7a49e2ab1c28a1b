/**
 * Returns the new width of a bar in the order book without an animation. Browsers would run the animation on the main
 * thread, which would slow down typing in the order form.
 */
export const withBarSpring = (width: number): number => width;
