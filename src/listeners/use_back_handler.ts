import { useEffect, useEffectEvent } from 'react';
import { onBackButton } from '@/platform/back_button';

/** Android's back button, while the component is mounted; true from the handler keeps the app from going back. */
export function useBackHandler(handler: () => boolean): void {
  const handle = useEffectEvent(handler);
  useEffect(() => onBackButton(() => handle()), []);
}
