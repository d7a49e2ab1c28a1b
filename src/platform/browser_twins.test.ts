/** @jest-environment jsdom */
import { alert } from './alert.web';
import { onBackButton } from './back_button.web';
import { READING_MS } from './touch_guard';

/** Replaces `showModal`, which jsdom doesn't implement. */
HTMLDialogElement.prototype.showModal = function () {
  // Setting `open` also sets the `open` attribute, which the Escape handler looks for with
  // `dialog[open]`.
  this.open = true;
};

const dialogs = () => [...document.querySelectorAll('[role=alertdialog]')];
/** Presses a button after the user has had time to read the alert. */
const press = (name: string) => {
  // From the second press in a test, `Date.now` already returns the mocked time, so each press
  // moves the clock forward by another `READING_MS`.
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + READING_MS);
  [...document.querySelectorAll('button')].find((button) => button.textContent === name)?.click();
};
const pressEscape = () => window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));

test('closes only the first alert if its button opens a second one', () => {
  const pressed: string[] = [];
  alert('Delete?', '<b>BTC</b>', [
    { text: 'No', onPress: () => pressed.push('no') },
    { text: 'Yes', onPress: () => alert('', 'Deleted') },
  ]);
  expect(dialogs()[0]?.getAttribute('aria-label')).toBe('Delete?');
  // The tags must show up as plain text, which proves that the message isn't parsed as HTML.
  expect(dialogs()[0]?.querySelector('p')?.textContent).toBe('<b>BTC</b>');

  press('Yes');
  expect(dialogs().map((dialog) => dialog.getAttribute('aria-label'))).toEqual(['Deleted']);
  press('OK');
  expect(dialogs()).toEqual([]);
  // Neither "Yes" nor "OK" may run the callback of "No".
  expect(pressed).toEqual([]);
});

test('passes the Escape key to the latest listener first, and then to earlier listeners until one of them handles the key', () => {
  const called: string[] = [];
  const listen = (name: string, takes: boolean) =>
    onBackButton(() => {
      called.push(name);
      return takes;
    });
  listen('screen', true);
  const release = listen('sheet', true);
  // Returns false, so the key goes on to "sheet", which returns true and keeps it from "screen".
  listen('row', false);

  pressEscape();
  release();
  pressEscape();
  alert('Sure?'); // While an alert is open, the Escape key calls none of the `onBackButton` listeners.
  pressEscape();
  // The first Escape gives "row" and "sheet", the second gives "row" and "screen" because "sheet"
  // was released, and the third adds nothing.
  expect(called).toEqual(['row', 'sheet', 'row', 'screen']);
});
