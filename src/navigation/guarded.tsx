import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect, useRef } from 'react';
import { CrashPage } from '@/components/wrappers/crash_page';
import { ErrorBoundary } from '@/components/wrappers/error_boundary';
import { PageStatusBarIcons } from './page_status_bar_icons';

/**
 * Wraps a screen in an error boundary. If the screen fails to render, an error page replaces it, and all other screens
 * keep working.
 */
export const guarded = (Screen: ComponentType): ComponentType =>
  function GuardedScreen() {
    return (
      <ErrorBoundary renderFallback={(retry) => <BrokenScreen retry={retry} />}>
        <Screen />
        <PageStatusBarIcons />
      </ErrorBoundary>
    );
  };

/**
 * Replaces a screen that failed to render. Tries to render the screen again when the user returns to it, for example by
 * choosing its tab.
 */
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
