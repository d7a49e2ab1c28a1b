import { useEffect } from 'react';
import { useBackHandler } from '@/listeners/use_back_handler';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';

/**
 * Makes Android's back button call `back`, as the page's own back button does. If there is a previous step, disables
 * the swipe that closes the page, because closing would discard the answers that the user has already given.
 */
export function useStepBack(back: () => void, hasPreviousStep: boolean) {
  const navigation = useAppNavigation();
  useBackHandler(() => {
    if (!navigation.isFocused()) return false;
    back();
    return true;
  });
  useEffect(() => navigation.setOptions({ gestureEnabled: !hasPreviousStep }), [navigation, hasPreviousStep]);
}
