import { createContext, useContext, useEffect, useState } from 'react';
import { setKeyboardBarTitle } from '@/listeners/use_keyboard_manager';
import { platformOS } from '@/platform/os';

/** Hears on Android whether any field has the focus: the keyboard itself is told of only once it stands. */
export const FieldFocus = createContext<(isFocused: boolean) => void>(() => undefined);

/** Whether a field has the focus; while it does, the bar above the keyboard bears its name. */
export function useFieldFocus(name: string) {
  const tellFocus = useContext(FieldFocus);
  const [isFocused, setFocused] = useState(false);
  useEffect(() => {
    if (!isFocused) return;
    setKeyboardBarTitle(name);
    if (!platformOS.isAndroid) return;
    tellFocus(true);
    return () => tellFocus(false); // also when the field goes away with the focus: it reports no blur then
  }, [isFocused, name, tellFocus]);
  return [isFocused, setFocused] as const;
}
