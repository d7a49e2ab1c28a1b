import { LayoutAnimation } from 'react-native';
import { platformOS } from './os';
import { touchGuard } from './touch_guard';

/**
 * Animates the next layout change on iPhones. On Android, the layout changes without an animation. On both, the app
 * ignores impatient taps, which could hit content that has just moved.
 */
export function animateLayout(): void {
  touchGuard.protectNewContent();
  if (platformOS.isIOS) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}
