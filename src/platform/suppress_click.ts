/** Only browsers report a press at the end of a drag, so phones have nothing to suppress. */
export const suppressClick = () => {};
