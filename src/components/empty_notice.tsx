/*
 * Renders a single centred message in a quiet colour, set apart from the content above by a large
 * top margin. The caller's `style` comes last, so it can override these defaults.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { BaseText } from './text/base_text';

type Props = { textKey: TextKey; style?: StyleProp<TextStyle> };

/** Explains why a list or page has no content. */
export const EmptyNotice = ({ textKey, style }: Props) => (
  <BaseText textKey={textKey} style={[styles.text, style]} />
);

const styles = StyleSheet.create({
  text: { ...TEXT.body, marginTop: scaleHeight(60), textAlign: 'center', color: INK.quiet },
});
