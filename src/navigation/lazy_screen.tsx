import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import { COLORS } from '@/config/theme';

type Slot = { load: () => Promise<ComponentType>; screen?: ComponentType };

/**
 * Returns a screen whose code is loaded when it is first opened. Replaces React's `lazy`, which would delay the screen
 * by up to 300 ms.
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
      (failure) =>
        setScreen(() => {
          throw failure; // Throwing during rendering passes the failure to the error boundary.
        }),
    );
  }, [slot]);
  return Screen ? <Screen /> : <View style={{ flex: 1, backgroundColor: COLORS.WHITE }} />;
}
