/**
 * Exports only the parts of Reanimated that the gesture library uses. `metro.config.js` makes the gesture library
 * import this file instead of Reanimated, which keeps all other parts out of the bundle.
 */
export { default, setGestureState, useEvent, useSharedValue } from 'react-native-reanimated';
