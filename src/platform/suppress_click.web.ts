/** Ignores the click that browsers report at the end of a drag. */
export const suppressClick = () => {
  const drop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', drop, true);
  setTimeout(() => window.removeEventListener('click', drop, true));
};
