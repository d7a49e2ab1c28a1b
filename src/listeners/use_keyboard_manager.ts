import { observable, runInAction } from 'mobx';
import { useEffect } from 'react';
import { platformOS } from '@/platform/os';

/**
 * State of the bar above an iPhone's keyboard, which has the buttons "previous", "next" and "done". The whole app
 * shares it.
 */
export const keyboardBar = observable({
  isOn: false,
  /** Placeholder of the focused field. */
  title: '',
});

const BAR_HEIGHT = 42;

/** Returns the height of the bar above the keyboard, or 0 while this bar is hidden. */
export const keyboardBarHeight = () => (keyboardBar.isOn ? BAR_HEIGHT : 0);

const setBar = (isOn: boolean) =>
  runInAction(() => {
    keyboardBar.isOn = isOn && platformOS.isIOS;
  });

export const enableKeyboardManager = () => setBar(true);
export const disableKeyboardManager = () => setBar(false);

export const setKeyboardBarTitle = (title: string) =>
  runInAction(() => {
    keyboardBar.title = title;
  });

let mountedCount = 0;

/**
 * Shows a bar with a "Done" button above an iPhone's keyboard while at least one component with this hook is mounted.
 * There can be several such components, because a form can open above another form.
 */
export function useKeyboardManager(): void {
  useEffect(() => {
    mountedCount += 1;
    enableKeyboardManager();
    return () => {
      mountedCount -= 1;
      if (!mountedCount) disableKeyboardManager();
    };
  }, []);
}
