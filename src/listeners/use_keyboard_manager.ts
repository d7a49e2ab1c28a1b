import { observable, runInAction } from 'mobx';
import { useEffect } from 'react';
import { platformOS } from '@/platform/os';

/** The bar above an iPhone's keyboard, with previous, next and done: one switch for the whole app. */
export const keyboardBar = observable({
  isOn: false,
  /** The placeholder of the field that has the focus. */
  title: '',
});

const BAR_HEIGHT = 42;

/** What the bar takes from the screen while a keyboard is shown. */
export const keyboardBarHeight = () => (keyboardBar.isOn ? BAR_HEIGHT : 0);

const turn = (isOn: boolean) =>
  runInAction(() => {
    keyboardBar.isOn = isOn && platformOS.isIOS;
  });

export const enableKeyboardManager = () => turn(true);
export const disableKeyboardManager = () => turn(false);

export const setKeyboardBarTitle = (title: string) =>
  runInAction(() => {
    keyboardBar.title = title;
  });

let users = 0;

/** On while any component that uses it is mounted: a form may open over another. */
export function useKeyboardManager(): void {
  useEffect(() => {
    users += 1;
    enableKeyboardManager();
    return () => {
      users -= 1;
      if (!users) disableKeyboardManager();
    };
  }, []);
}
