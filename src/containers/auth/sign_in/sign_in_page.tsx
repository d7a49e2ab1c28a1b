/*
 * Frames the content of a sign-in step with a logo, an optional back button and a greeting. The
 * caller supplies the subtitle and the children, and the keyboard state decides whether the
 * greeting is drawn above them.
 */
import type { PropsWithChildren } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { COLORS, FONTS } from '@/config/theme';
import { useKeyboard } from '@/listeners/use_keyboard';
import { platformOS } from '@/platform/os';
import { isNotchDevice, scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';

/**
 * Leaving out hideBackButton shows the back button, since the page negates the missing value to
 * true.
 */
type Props = PropsWithChildren<{ subtitle: AnyText; hideBackButton?: boolean }>;

/** The frame of both sign-in steps; the greeting makes room for the keyboard. */
export function SignInPage({ subtitle, hideBackButton, children }: Props) {
  // A hidden greeting leaves null in its place, so the children keep their position among the
  // siblings and React doesn't remount them. Otherwise, an input could lose its focus as soon as
  // the keyboard opens. Taps are "handled", so a button responds to the first tap even while the
  // keyboard is open.
  const { keyboardShown } = useKeyboard(true);
  return (
    <KeyboardWrapper enabled={platformOS.isIOS} verticalOffset={0}>
      <BaseWrapper
        backButton={!hideBackButton}
        bounces={false}
        contentContainerStyle={styles.content}
        header={<Image accessibilityLabel="QOVA" source={images.qovaLabelBlack} style={styles.logo} />}
        keyboardShouldPersistTaps="handled"
      >
        {keyboardShown ? null : (
          <View style={styles.greeting}>
            <BaseText accessibilityRole="header" textKey="sign_in:title" style={styles.title} />
            <BaseText textKey={subtitle} style={styles.subtitle} />
          </View>
        )}
        {children}
      </BaseWrapper>
    </KeyboardWrapper>
  );
}

/**
 * These values are computed once, when the module loads. The logo's margin is scaled from 46 on
 * iOS and from 21 elsewhere, and the bottom padding from 35 with a notch and from 20 without.
 */
const styles = StyleSheet.create({
  // level with the back button
  logo: { alignSelf: 'center', marginTop: scaleHeight(platformOS.isIOS ? 46 : 21), resizeMode: 'contain' },
  content: {
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(isNotchDevice ? 35 : 20),
  },
  greeting: { marginTop: scaleHeight(50) },
  title: { fontFamily: FONTS.SEMI, fontSize: scaleFont(30), lineHeight: scaleFont(38) },
  subtitle: {
    marginTop: scaleHeight(6),
    color: COLORS.WATERLOO,
    fontFamily: FONTS.MEDIUM,
    fontSize: scaleFont(20),
    lineHeight: scaleFont(26),
  },
});
