/**
 * Exports only the parts of Reanimated that the gesture library uses. `metro.config.js` replaces the library's import
 * with this file to keep the rest out of the bundle.
 */
export { default, setGestureState, useEvent, useSharedValue } from 'react-native-reanimated';
