import { type ComponentType, lazy, Suspense } from 'react';
import { View } from 'react-native';
import { COLORS } from '@/config/theme';

/** A screen whose code is loaded when it is first opened. */
export function lazyScreen(load: () => Promise<ComponentType>): ComponentType {
  const Screen = lazy(async () => ({ default: await load() }));
  return () => (
    <Suspense fallback={<View style={{ flex: 1, backgroundColor: COLORS.WHITE }} />}>
      <Screen />
    </Suspense>
  );
}
