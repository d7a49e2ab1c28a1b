import { type ComponentProps, useEffect, useRef } from 'react';
import type { Text } from 'react-native';
import { focusScreenReader } from '@/platform/focus_screen_reader';
import { BaseText } from './base_text';

/**
 * Heading of a page whose content changes in place. Screen readers move to this heading, so that users notice the
 * change.
 */
export function Question(props: ComponentProps<typeof BaseText>) {
  const text = useRef<Text>(null);
  useEffect(() => focusScreenReader(text.current), []);
  return <BaseText ref={text} accessibilityRole="header" {...props} />;
}
