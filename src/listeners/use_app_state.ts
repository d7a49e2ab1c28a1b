/*
 * Subscribes a component to the app's state and returns the current one.
 */
import { useSyncExternalStore } from 'react';
import { getAppState, onAppState } from '@/platform/app_state';

export const useAppState = () => useSyncExternalStore(onAppState, getAppState);
