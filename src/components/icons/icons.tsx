import type { ComponentType } from 'react';
import type { ColorValue, TextProps } from 'react-native';
import { scaleFont } from '@/platform/scale';
import { ICON_SETS, type IconName, type IconSet } from './icon_sets';

export interface IconsProps extends TextProps {
  /** The app's own glyphs unless given. */
  type?: IconSet;
  name: IconName;
  /** A design size; a font size in `style` wins. */
  size?: number;
  /** A colour in `style` wins. */
  color?: ColorValue;
}

/** One glyph. Screen readers skip it unless it has a label of its own. */
export function Icons({ type = 'svgIcon', size = 12, ...rest }: IconsProps) {
  const Glyph = ICON_SETS[type] as ComponentType<IconsProps>;
  const sound = rest.accessibilityLabel ? ({ role: 'img' } as const) : { 'aria-hidden': true };
  return <Glyph {...sound} size={scaleFont(size)} {...rest} />;
}
