import { type ComponentProps, useEffect, useRef } from 'react';
import type { Text } from 'react-native';
import { focusScreenReader } from '@/platform/focus_screen_reader';
import { BaseText } from './base_text';

/** The heading of a page that changes in place: screen readers go on here, or nobody would hear that it did. */
export function Question(props: ComponentProps<typeof BaseText>) {
  const text = useRef<Text>(null);
  useEffect(() => focusScreenReader(text.current), []);
  return <BaseText ref={text} accessibilityRole="header" {...props} />;
}
