/** Phones don't press what a finger has dragged. */
export const dropClick = () => {};
