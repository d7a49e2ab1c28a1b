import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import { COLORS } from '@/config/theme';

type Slot = { load: () => Promise<ComponentType>; screen?: ComponentType };

/**
 * Returns a screen whose code is loaded when the user first opens the screen. Replaces React's `lazy`, which would
 * delay the screen by up to 300 ms.
 */
export function lazyScreen(load: () => Promise<ComponentType>): ComponentType {
  const slot: Slot = { load };
  return () => <LazyScreen slot={slot} />;
}

function LazyScreen({ slot }: { slot: Slot }) {
  const [Screen, setScreen] = useState(() => slot.screen);
  useEffect(() => {
    if (slot.screen) return;
    slot.load().then(
      (screen) => {
        slot.screen = screen;
        setScreen(() => screen);
      },
      // If the screen's code can't be loaded, throws the error during rendering, so that the error boundary catches it.
      (failure) =>
        setScreen(() => {
          throw failure;
        }),
    );
  }, [slot]);
  return Screen ? <Screen /> : <View style={{ flex: 1, backgroundColor: COLORS.WHITE }} />;
}
