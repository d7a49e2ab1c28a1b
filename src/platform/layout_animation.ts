import { LayoutAnimation } from 'react-native';
import { platformOS } from './os';
import { touchGuard } from './touch_guard';

/**
 * Animates the next layout change on iPhones, and protects the content that moves from impatient taps. On Android,
 * layout changes aren't animated.
 */
export function animateLayout(): void {
  touchGuard.protectNewContent();
  if (platformOS.isIOS) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}
