import { createContext, useContext, useEffect, useState } from 'react';
import { AppState, Keyboard } from 'react-native';
import { setKeyboardBarTitle } from '@/listeners/use_keyboard_manager';
import { platformOS } from '@/platform/os';

/** Hears on Android whether any field has the focus: the keyboard itself is told of only once it stands. */
export const FieldFocus = createContext<(isFocused: boolean) => void>(() => undefined);

/** A keyboard that only makes way for that of another field is back by then. */
const GONE_MS = 300;

/**
 * Android's back button puts the keyboard away and leaves the field its focus. Whoever does that is done with the field,
 * and wants to see what is wrong with it. Whoever only looks something up in another app is not.
 */
function leaveWithKeyboard() {
  let timer: ReturnType<typeof setTimeout>;
  const leave = () => {
    if (!Keyboard.isVisible() && AppState.currentState === 'active') Keyboard.dismiss();
  };
  const subscription = Keyboard.addListener('keyboardDidHide', () => {
    clearTimeout(timer);
    timer = setTimeout(leave, GONE_MS);
  });
  return () => {
    subscription.remove();
    clearTimeout(timer);
  };
}

/** Whether a field has the focus; while it does, the bar above the keyboard bears its name. */
export function useFieldFocus(name: string) {
  const tellFocus = useContext(FieldFocus);
  const [isFocused, setFocused] = useState(false);
  useEffect(() => {
    if (!isFocused) return;
    setKeyboardBarTitle(name);
    if (!platformOS.isAndroid) return;
    tellFocus(true);
    const release = leaveWithKeyboard();
    return () => {
      release();
      tellFocus(false); // also when the field goes away with the focus: it reports no blur then
    };
  }, [isFocused, name, tellFocus]);
  return [isFocused, setFocused] as const;
}
