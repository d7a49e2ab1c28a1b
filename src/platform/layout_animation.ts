import { LayoutAnimation } from 'react-native';
import { platformOS } from './os';

/** Animates the next layout change on iPhones. Android applies it at once. */
export function animateLayout(): void {
  if (platformOS.isIOS) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}
