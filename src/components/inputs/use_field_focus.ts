import { createContext, useContext, useEffect, useState } from 'react';
import { AppState, Keyboard } from 'react-native';
import { setKeyboardBarTitle } from '@/listeners/use_keyboard_manager';
import { platformOS } from '@/platform/os';

/**
 * Called when a text field gains or loses focus on Android. The app then treats the keyboard as open or closed without
 * waiting for Android, which reports the keyboard only once it is fully open.
 */
export const FieldFocus = createContext<(isFocused: boolean) => void>(() => undefined);

/**
 * Time in ms after which a hidden keyboard counts as closed. Moving to another field can hide the keyboard for a
 * shorter time.
 */
const CLOSED_MS = 300;

/**
 * Removes the focus when the user closes the keyboard with Android's back button, so that the form can show errors.
 * Android would leave the focus in the field.
 */
function blurWithKeyboard() {
  let timer: ReturnType<typeof setTimeout>;
  const blur = () => {
    if (!Keyboard.isVisible() && AppState.currentState === 'active') Keyboard.dismiss();
  };
  const subscription = Keyboard.addListener('keyboardDidHide', () => {
    clearTimeout(timer);
    timer = setTimeout(blur, CLOSED_MS);
  });
  return () => {
    subscription.remove();
    clearTimeout(timer);
  };
}

/**
 * Returns whether a field has focus, and a function that changes this state. While the field has focus, the bar above
 * the keyboard shows the field's name.
 */
export function useFieldFocus(name: string) {
  const reportFocus = useContext(FieldFocus);
  const [isFocused, setFocused] = useState(false);
  useEffect(() => {
    if (!isFocused) return;
    setKeyboardBarTitle(name);
    if (!platformOS.isAndroid) return;
    reportFocus(true);
    const release = blurWithKeyboard();
    return () => {
      release();
      // Runs when the field loses focus, and when a focused field is removed from the screen. A removed field doesn't
      // report that it has lost focus.
      reportFocus(false);
    };
  }, [isFocused, name, reportFocus]);
  return [isFocused, setFocused] as const;
}
