import { useEffect } from 'react';
import { useBackHandler } from '@/listeners/use_back_handler';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';

/**
 * Makes Android's back button call `back`, as the page's own back button does. While `isBetween` is true, disables the
 * swipe that closes the page, because closing would discard the user's answers.
 */
export function useStepBack(back: () => void, isBetween: boolean) {
  const navigation = useAppNavigation();
  useBackHandler(() => {
    if (!navigation.isFocused()) return false;
    back();
    return true;
  });
  useEffect(() => navigation.setOptions({ gestureEnabled: !isBetween }), [navigation, isBetween]);
}
