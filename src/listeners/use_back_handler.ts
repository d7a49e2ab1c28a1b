import { useEffect } from 'react';
import { onBackButton } from '@/platform/back_button';
import { useLatest } from './use_latest';

/** Android's back button, while the component is mounted; true from the handler keeps the app from going back. */
export function useBackHandler(handler: () => boolean): void {
  const handle = useLatest(handler);
  useEffect(() => onBackButton(() => handle()), []);
}
