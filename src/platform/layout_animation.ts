import { LayoutAnimation } from 'react-native';
import { platformOS } from './os';
import { touchGuard } from './touch_guard';

/**
 * Animates the next layout change on iPhones. On Android, the layout changes without an animation. If the user is
 * tapping at this moment, the app ignores further taps in the same place until the user pauses. These taps could hit
 * content that has just moved.
 */
export function animateLayout(): void {
  touchGuard.protectNewContent();
  if (platformOS.isIOS) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}
