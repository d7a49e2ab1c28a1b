/*
 * Shows a picture, a title, a text and a button that navigates to the markets. The page scrolls if
 * its content is taller than the screen.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseText } from '@/components/text/base_text';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, INK, SIZES, TEXT } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';

/** Confirms that the user has been verified. Not used by any screen yet. */
export function SuccessIdentity() {
  const navigation = useAppNavigation();
  return (
    <ScrollView bounces={false} style={styles.page} contentContainerStyle={styles.content}>
      <Image source={images.verifyIdentitySuccess} resizeMode="cover" style={styles.picture} />
      <View style={styles.texts}>
        <BaseText accessibilityRole="header" textKey="verify_identity:success_header" style={styles.header} />
        <BaseText textKey="verify_identity:success_text" style={styles.text} />
      </View>
      <BaseButton
        text="verify_identity:go_to_markets"
        onPress={() => navigation.navigate(SCREENS_CONFIG.MARKETS.MARKETS)}
        style={styles.button}
      />
    </ScrollView>
  );
}

/**
 * `flexGrow` on the content makes it at least as tall as the screen, and the picture takes the
 * spare height up to its maximum. What is left goes to the button's automatic top margin, which
 * keeps the button at the bottom. For example, with no scaling and no top inset, 200 points of
 * spare height would take the picture from 300 to 500. It stops at 475, and the other 25 end up
 * above the button.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.WHITE },
  content: { flexGrow: 1, paddingBottom: SIZES.PAGE_FOOT },
  // The image at the top starts behind the status bar. On small phones, it shrinks to leave space for the button at the
  // bottom.
  picture: {
    flexGrow: 1,
    width: SIZES.WIDTH,
    height: scaleHeight(300),
    maxHeight: scaleHeight(475) + SIZES.TOP_INSET,
  },
  texts: { gap: scaleHeight(12), paddingHorizontal: scaleWidth(30), paddingBottom: scaleHeight(24) },
  header: { ...TEXT.heading, textAlign: 'center' },
  text: { ...TEXT.body, textAlign: 'center', color: INK.quiet },
  button: {
    alignSelf: 'center',
    width: SIZES.WIDTH - scaleWidth(40),
    marginTop: 'auto',
    backgroundColor: COLORS.BUTTON.BACKGROUND_COLOR,
  },
});
