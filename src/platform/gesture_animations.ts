/** What the gesture library uses of Reanimated; `metro.config.js` hands it this in place of the whole. */
export { default, setGestureState, useEvent, useSharedValue } from 'react-native-reanimated';
