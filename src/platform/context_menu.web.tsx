/*
 * Shows a menu at the pointer's position if `platformOS.isIOS` is true, and otherwise renders only
 * the children. Pointer events start and stop a timer that is kept in a ref. When the timer fires,
 * or the browser reports a right click, `open` clears the timer and `openMenu` builds a modal
 * dialog from plain DOM elements, outside React. Picking an entry closes the dialog and then
 * passes the entry's key to `onPick`.
 */
import { type PointerEvent, type ReactElement, useRef } from 'react';
import { platformOS } from './os';

export interface ContextMenuAction {
  key: string;
  title: string;
  image: string;
  tint?: string;
}

export interface ContextMenuProps {
  actions: ContextMenuAction[];
  onPick: (key: string) => void;
  children: ReactElement;
}

const LONG_PRESS_MS = 500;
/** Distance in points that the pointer may move during a long press. A longer movement counts as scrolling. */
const STEADY = 10;

const WIDTH = 250;
const CARD = `width:${WIDTH}px;margin:0;padding:0;border:0;border-radius:14px;overflow:hidden;box-shadow:0 8px 40px #0004`;
const BUTTON =
  'display:block;width:100%;min-height:44px;padding:0 16px;border:0;border-bottom:1px solid #d7d7db;background:#fff;text-align:left;font:17px system-ui,sans-serif;cursor:pointer';

/** Opens a menu on a long press or a right click. */
export function ContextMenu({ actions, onPick, children }: ContextMenuProps) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const start = useRef({ x: 0, y: 0 });
  // Return only after the hooks, because React needs the same hooks in every render.
  if (!platformOS.isIOS) return children;

  const stop = () => clearTimeout(timer.current);
  const open = (x: number, y: number) => {
    stop();
    openMenu({ actions, onPick }, x, y);
  };
  const press = ({ clientX, clientY, isPrimary, button }: PointerEvent) => {
    // Stop before checking the pointer, so that a second finger also cancels a long press.
    stop();
    if (!isPrimary || button !== 0) return;
    start.current = { x: clientX, y: clientY };
    timer.current = setTimeout(() => open(clientX, clientY), LONG_PRESS_MS);
  };
  const move = ({ clientX, clientY }: PointerEvent) => {
    const { x, y } = start.current;
    // A movement of 6 across and 8 down is exactly 10 and keeps the timer; 6 and 9 is about 10.8
    // and stops it.
    if (Math.hypot(clientX - x, clientY - y) > STEADY) stop();
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the child is the button
    <div
      style={{ display: 'contents' }}
      onPointerDown={press}
      onPointerMove={move}
      onPointerUp={stop}
      onPointerCancel={stop}
      onContextMenu={(event) => {
        event.preventDefault();
        open(event.clientX, event.clientY);
      }}
    >
      {children}
    </div>
  );
}

function openMenu({ actions, onPick }: Omit<ContextMenuProps, 'children'>, x: number, y: number) {
  // Open only one menu. After a long press on a touchscreen, browsers report a right click as well.
  if (document.querySelector('dialog[role=menu]')) return;
  const menu = document.createElement('dialog');
  menu.setAttribute('role', 'menu');
  menu.style.cssText = CARD;
  // The dialog also closes on Escape, so remove it here. If it stayed in the page, the check above
  // would block the next menu.
  menu.addEventListener('close', () => menu.remove());
  menu.addEventListener('click', ({ target }) => {
    // The buttons fill the dialog, so a click whose target is the dialog itself has hit the
    // backdrop.
    if (target === menu) menu.close();
  });
  for (const { key, title, tint } of actions) {
    const button = menu.appendChild(document.createElement('button'));
    button.textContent = title;
    button.setAttribute('role', 'menuitem');
    button.style.cssText = `${BUTTON};color:${tint ?? '#000'}`;
    button.addEventListener('click', () => {
      menu.close();
      onPick(key);
    });
  }
  document.body.append(menu);
  menu.showModal();
  // Set the position after showing the menu, because a closed dialog has a height of 0. In a
  // window 390 wide, a press at 300 puts the left edge at 140, so the menu still fits.
  menu.style.left = `${Math.max(0, Math.min(x, innerWidth - WIDTH))}px`;
  menu.style.top = `${Math.min(y, innerHeight - menu.offsetHeight)}px`;
}
