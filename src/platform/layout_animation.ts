import { LayoutAnimation } from 'react-native';
import { platformOS } from './os';

/** Animates the next layout change on iPhones. On Android, layout changes aren't animated. */
export function animateLayout(): void {
  if (platformOS.isIOS) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}
