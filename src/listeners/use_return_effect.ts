import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useForegroundReturn } from './use_foreground_return';

/**
 * Runs a function whenever the screen gains focus, and whenever the app returns from the background while the screen
 * has focus. Create `run` with `useCallback`, because a new function runs immediately.
 */
export function useReturnEffect(run: () => void) {
  const { isFocused } = useNavigation();
  useFocusEffect(run);
  useForegroundReturn(() => {
    if (isFocused()) run();
  });
}
