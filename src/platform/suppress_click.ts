/** Does nothing, because phones report no press at the end of a drag. Browsers do. */
export const suppressClick = () => {};
