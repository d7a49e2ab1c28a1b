import { useEffect } from 'react';
import { useBackHandler } from '@/listeners/use_back_handler';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';

/** Android's back button does what the page's own does. Between two steps no gesture leaves and drops the answers. */
export function useWayBack(back: () => void, isBetween: boolean) {
  const navigation = useAppNavigation();
  useBackHandler(() => {
    if (!navigation.isFocused()) return false;
    back();
    return true;
  });
  useEffect(() => navigation.setOptions({ gestureEnabled: !isBetween }), [navigation, isBetween]);
}
