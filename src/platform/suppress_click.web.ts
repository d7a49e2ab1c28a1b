/** Prevents the click that browsers report at the end of a drag from reaching the app. */
export const suppressClick = () => {
  const drop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', drop, true);
  setTimeout(() => window.removeEventListener('click', drop, true));
};
