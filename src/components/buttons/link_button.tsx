import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { FONTS, INK, INK_ON_DARK, TEXT } from '@/config/theme';
import { BaseButton } from './base_button';

type Props = Pick<ComponentProps<typeof BaseButton>, 'text' | 'onPress' | 'style'> & {
  /** True for larger text, in a button that is only as wide as its text. */
  isLarge?: boolean;
  isDark?: boolean;
};

/** Button without a background, for a secondary action. */
export const LinkButton = ({ isLarge, isDark, style, ...button }: Props) => (
  <BaseButton
    {...button}
    style={[styles.button, isLarge && styles.large, style]}
    textStyle={[isLarge ? styles.largeText : TEXT.label, { color: isDark ? INK_ON_DARK.link : INK.link }]}
  />
);

const styles = StyleSheet.create({
  button: { height: 'auto', minHeight: 44 },
  large: { alignSelf: 'center', width: 'auto' },
  largeText: { ...TEXT.body, fontFamily: FONTS.SEMI },
});
