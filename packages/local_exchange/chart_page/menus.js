const menu = document.querySelector('#menu');
menu.addEventListener('click', ({ target }) => {
  if (target === menu) menu.hidden = true;
});

/** Opens a menu with one row per choice. A row with `isOn` is a switch, and pressing it leaves the menu open. */
export function openMenu(title, rows) {
  const list = document.createElement('section');
  const heading = document.createElement('h1');
  heading.textContent = title;
  list.append(heading);
  for (const { name, isOn, press } of rows) {
    const row = document.createElement('button');
    row.textContent = name;
    const show = () => isOn && row.setAttribute('aria-checked', isOn());
    if (isOn) row.setAttribute('role', 'menuitemcheckbox');
    row.addEventListener('click', () => {
      press();
      show();
      if (!isOn) menu.hidden = true;
    });
    show();
    list.append(row);
  }
  menu.replaceChildren(list);
  menu.setAttribute('aria-label', title);
  menu.hidden = false;
}
