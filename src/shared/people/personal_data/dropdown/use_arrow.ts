import { useSharedValue, withTiming } from 'react-native-reanimated';

/**
 * Returns the rotation of a dropdown's arrow, and a function that turns it. The arrow points up while the list is open.
 */
export function useArrow() {
  const rotation = useSharedValue(0);
  const turn = (isOpen: boolean) => rotation.set(withTiming(isOpen ? 180 : 0));
  return { rotation, turn };
}
