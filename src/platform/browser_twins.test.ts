/** @jest-environment jsdom */
import { alert } from './alert.web';
import { onBackButton } from './back_button.web';

// jsdom knows the element but not how to show it
HTMLDialogElement.prototype.showModal = function () {
  this.open = true;
};

const dialogs = () => [...document.querySelectorAll('[role=alertdialog]')];
const press = (name: string) =>
  [...document.querySelectorAll('button')].find((button) => button.textContent === name)?.click();
const pressEscape = () => window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));

test('a dialog takes one answer, and one that it opens itself stays', () => {
  const pressed: string[] = [];
  alert('Delete?', '<b>BTC</b>', [
    { text: 'No', onPress: () => pressed.push('no') },
    { text: 'Yes', onPress: () => alert('', 'Deleted') },
  ]);
  expect(dialogs()[0]?.getAttribute('aria-label')).toBe('Delete?');
  expect(dialogs()[0]?.querySelector('p')?.textContent).toBe('<b>BTC</b>');

  press('Yes');
  expect(dialogs().map((dialog) => dialog.getAttribute('aria-label'))).toEqual(['Deleted']);
  press('OK');
  expect(dialogs()).toEqual([]);
  expect(pressed).toEqual([]);
});

test('Escape goes to the latest listener that takes it, never past an open dialog', () => {
  const asked: string[] = [];
  const listen = (name: string, takes: boolean) =>
    onBackButton(() => {
      asked.push(name);
      return takes;
    });
  listen('screen', true);
  const release = listen('sheet', true);
  listen('row', false);

  pressEscape();
  release();
  pressEscape();
  alert('Sure?');
  pressEscape();
  expect(asked).toEqual(['row', 'sheet', 'row', 'screen']);
});
