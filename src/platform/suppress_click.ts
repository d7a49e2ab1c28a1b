/** Does nothing: phones don't report a press after a drag. */
export const suppressClick = () => {};
