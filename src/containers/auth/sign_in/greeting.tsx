/*
 * Draws a fixed title above a line of text chosen by the caller, or nothing at all while the
 * keyboard is shown. The text can be a translation key or a phrase built from a user name.
 */
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import { useKeyboard } from '@/listeners/use_keyboard';
import { scaleHeight } from '@/platform/scale';
import type { AnyText } from '@/translations';

/** Heading of both sign-in pages. Disappears while the keyboard is open, to save space. */
export function Greeting({ text }: { text: AnyText }) {
  const { keyboardShown } = useKeyboard(true);
  // This return must stay below the hook, because React needs the same hooks to run in each
  // render.
  if (keyboardShown) return null;
  return (
    <View style={styles.greeting}>
      <BaseText accessibilityRole="header" textKey="sign_in:title" style={styles.title} />
      <BaseText textKey={text} style={styles.text} />
    </View>
  );
}

const styles = StyleSheet.create({
  greeting: { marginTop: scaleHeight(16) },
  title: TEXT.heading,
  text: {
    ...TEXT.title,
    fontFamily: FONTS.MEDIUM,
    marginTop: scaleHeight(6),
    color: INK.quiet,
  },
});
