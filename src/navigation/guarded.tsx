import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect, useRef } from 'react';
import { CrashPage } from '@/components/wrappers/crash_page';
import { ErrorBoundary } from '@/components/wrappers/error_boundary';
import { PageStatusBarIcons } from './page_status_bar_icons';

/** A screen that fails to draw costs no other: a page stands in its place alone. */
export const guarded = (Screen: ComponentType): ComponentType =>
  function GuardedScreen() {
    return (
      <ErrorBoundary standIn={(retry) => <BrokenScreen retry={retry} />}>
        <Screen />
        <PageStatusBarIcons />
      </ErrorBoundary>
    );
  };

/** Whoever leaves it and comes back, such as to a tab, gets a new try. */
function BrokenScreen({ retry }: { retry: () => void }) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const wasLeft = useRef(false);
  useEffect(() => {
    if (!isFocused) wasLeft.current = true;
    else if (wasLeft.current) retry();
  }, [isFocused, retry]);
  return <CrashPage reload={retry} backButton={navigation.canGoBack()} />;
}
