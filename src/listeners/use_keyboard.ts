import { autorun } from 'mobx';
import { useEffect, useState } from 'react';
import {
  Keyboard,
  type KeyboardEvent,
  type KeyboardEventName,
  type KeyboardMetrics,
  LayoutAnimation,
} from 'react-native';
import { platformOS } from '@/platform/os';
import { useStores } from '@/stores/context';
import { keyboardBarHeight } from './use_keyboard_manager';
import { useLatest } from './use_latest';

const NO_FRAME: KeyboardMetrics = { screenX: 0, screenY: 0, width: 0, height: 0 };
const NO_FRAMES = { start: NO_FRAME, end: NO_FRAME };

const getFrames = ({ startCoordinates = NO_FRAME, endCoordinates }: KeyboardEvent) => ({
  start: startCoordinates,
  end: endCoordinates,
});

/**
 * Returns whether the keyboard is open, its position and its height. The height is only valid while the keyboard is
 * open. If `animate` is true, iPhones animate the layout when the keyboard opens or closes.
 */
export function useKeyboard(animate = false) {
  const { utilsStore } = useStores();
  const [keyboardShown, setKeyboardShown] = useState(false);
  const [coordinates, setCoordinates] = useState(NO_FRAMES);
  const [keyboardHeight, setKeyboardHeight] = useState(0);

  // On Android, uses the focus of text fields to detect that the keyboard is opening. Android itself reports the
  // keyboard only after it has opened completely.
  useEffect(() => {
    if (platformOS.isAndroid) return autorun(() => setKeyboardShown(utilsStore.isAndroidFocus));
  }, [utilsStore]);

  const handleMove = useLatest((isShown: boolean, event: KeyboardEvent) => {
    if (platformOS.isIOS) {
      // Don't use `animateLayout` here, because the app would ignore taps for a moment. Users often tap a text field
      // again right after opening the keyboard.
      if (animate) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      setKeyboardShown(isShown);
    }
    setCoordinates(getFrames(event));
  });

  useEffect(() => {
    const listen = (name: KeyboardEventName, listener: (event: KeyboardEvent) => void) =>
      Keyboard.addListener(name, listener);
    const subscriptions = [
      listen('keyboardWillChangeFrame', (event) => handleMove(true, event)),
      listen('keyboardWillHide', (event) => handleMove(false, event)),
      listen('keyboardDidShow', (event) => {
        if (platformOS.isAndroid) setKeyboardShown(true);
        setCoordinates(getFrames(event));
        setKeyboardHeight(event.endCoordinates.height + keyboardBarHeight());
      }),
      listen('keyboardDidHide', (event?: KeyboardEvent) => {
        if (platformOS.isAndroid) setKeyboardShown(false);
        setCoordinates(event?.endCoordinates ? getFrames(event) : NO_FRAMES);
        if (!event?.endCoordinates) setKeyboardHeight(0);
      }),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  return { keyboardShown, coordinates, keyboardHeight };
}
