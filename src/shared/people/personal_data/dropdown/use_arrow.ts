import { useSharedValue, withTiming } from 'react-native-reanimated';

/** The angle of a dropdown's arrow, in degrees: it points up while the choice is open. */
export function useArrow() {
  const rotation = useSharedValue(0);
  const turn = (isOpen: boolean) => rotation.set(withTiming(isOpen ? 180 : 0));
  return { rotation, turn };
}
