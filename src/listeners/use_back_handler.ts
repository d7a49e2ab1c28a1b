import { useEffect } from 'react';
import { onBackButton } from '@/platform/back_button';
import { useLatest } from './use_latest';

/**
 * Handles Android's back button while the component is mounted. If the handler returns true, the app doesn't go back.
 */
export function useBackHandler(handler: () => boolean): void {
  const handle = useLatest(handler);
  useEffect(() => onBackButton(() => handle()), []);
}
