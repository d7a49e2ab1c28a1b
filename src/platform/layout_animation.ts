import { LayoutAnimation } from 'react-native';
import { platformOS } from './os';

/** Eases the next change of layout in and out; Android shows it at once. */
export function animateLayout(): void {
  if (platformOS.isIOS) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}
