/** At the end of a drag: a browser clicks on whatever the pointer has dragged. */
export const dropClick = () => {
  const drop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', drop, true);
  setTimeout(() => window.removeEventListener('click', drop, true));
};
