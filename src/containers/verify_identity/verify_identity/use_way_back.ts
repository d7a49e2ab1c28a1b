import { useEffect } from 'react';
import { useBackHandler } from '@/listeners/use_back_handler';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';

/** Android's back button does what the cross does. Among the questions no gesture leaves, which would drop the answers. */
export function useWayBack(back: () => void, isAmongQuestions: boolean) {
  const navigation = useAppNavigation();
  useBackHandler(() => {
    if (!navigation.isFocused()) return false;
    back();
    return true;
  });
  useEffect(
    () => navigation.setOptions({ gestureEnabled: !isAmongQuestions }),
    [navigation, isAmongQuestions],
  );
}
