import { useEffect, useState } from 'react';
import { setKeyboardBarTitle } from '@/listeners/use_keyboard_manager';
import { platformOS } from '@/platform/os';
import { useStores } from '@/stores/context';

/** Whether a field has the focus; while it does, the bar above the keyboard bears its name. */
export function useFieldFocus(name: string) {
  const { setIsAndroidFocus } = useStores().utilsStore;
  const [isFocused, setFocused] = useState(false);
  useEffect(() => {
    if (!isFocused) return;
    setKeyboardBarTitle(name);
    if (!platformOS.isAndroid) return;
    setIsAndroidFocus(true);
    return () => setIsAndroidFocus(false); // also when the field goes away with the focus: it reports no blur then
  }, [isFocused, name, setIsAndroidFocus]);
  return [isFocused, setFocused] as const;
}
