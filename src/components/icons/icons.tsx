import type { ComponentType } from 'react';
import type { ColorValue, TextProps } from 'react-native';
import { scaleFont } from '@/platform/scale';
import { ICON_SETS, type IconName, type IconSet } from './icon_sets';

export interface IconsProps extends TextProps {
  /** Key of the icon set. Default: the app's own icons. */
  type?: IconSet;
  name: IconName;
  /** Font size before scaling to the screen. A font size in `style` overrides it. */
  size?: number;
  /** Colour of the icon. A colour in `style` overrides it. */
  color?: ColorValue;
}

/** Icon from one of the icon sets. Screen readers skip icons without an `accessibilityLabel`. */
export function Icons({ type = 'svgIcon', size = 12, ...rest }: IconsProps) {
  const Glyph = ICON_SETS[type] as ComponentType<IconsProps>;
  const accessibility = rest.accessibilityLabel ? ({ role: 'img' } as const) : { 'aria-hidden': true };
  return <Glyph {...accessibility} size={scaleFont(size)} {...rest} />;
}
