/**
 * Sets the width without an animation. Browsers animate on the main thread, which would slow down typing in the order
 * form.
 */
export const withBarSpring = (width: number): number => width;
