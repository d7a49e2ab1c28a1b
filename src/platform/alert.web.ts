/*
 * Shows each alert in a new `dialog` element, which is removed once a button is pressed.
 * `openDialog` reports the pressed element, and its index leads back to the matching entry of
 * `buttons`.
 */
import { openDialog } from './browser_dialog';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

const CARD =
  'width:270px;padding:0;border:0;border-radius:14px;overflow:hidden;text-align:center;color:#000;font:13px system-ui,sans-serif';
/**
 * With a basis of 40%, two buttons share a row. A third one would need 120%, so it wraps and fills
 * its own row.
 */
const BUTTON =
  'flex:1 1 40%;min-height:44px;padding:8px;border:1px solid #d7d7db;border-width:1px 0 0 1px;background:none;color:#0060df;font:17px system-ui,sans-serif;cursor:pointer';

function add(parent: HTMLElement, tag: string, text: string, style: string): HTMLElement {
  const element = parent.appendChild(document.createElement(tag));
  element.textContent = text;
  element.style.cssText = style;
  return element;
}

/** Shows an alert in the browser, which stays open until the user presses a button. */
export function alert(title: string, message = '', buttons: AlertButton[] = [{ text: 'OK' }]): void {
  const dialog = document.createElement('dialog');
  dialog.style.cssText = CARD;
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title.trim() || message);

  if (title.trim()) add(dialog, 'h2', title, 'margin:20px 16px 0;font-size:17px');
  if (message) add(dialog, 'p', message, `margin:${title.trim() ? 6 : 20}px 16px 0;white-space:pre-line`);
  // The margin of -1px moves the left border of each row's first button out of the card, which
  // clips it.
  const row = add(dialog, 'div', '', 'display:flex;flex-wrap:wrap;margin:20px 0 0 -1px');
  const elements = buttons.map(({ text, style }) => {
    const emphasis =
      style === 'cancel' ? ';font-weight:600' : style === 'destructive' ? ';color:#c50042' : '';
    return add(row, 'button', text, BUTTON + emphasis);
  });
  openDialog(dialog, (pressed) => {
    dialog.remove();
    buttons[elements.indexOf(pressed)]?.onPress?.();
  });
}
