/*
 * Lays a bundled HTML text, with a heading and a summary above it, into a scrolling card, and pins
 * one strip to the top and one to the bottom of that card. Visibility is entirely the parent's:
 * the component has no state and only passes isVisible on. The close button calls hide, whereas
 * the acknowledge button calls onContinue and nothing else.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { BaseButton } from '@/components/buttons/base_button';
import { CentredModal } from '@/components/overlays/centred_modal';
import { CloseButton } from '@/components/overlays/close_button';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import { Page } from '@/platform/page';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { privacyPolicy } from './privacy_policy';

type Props = {
  isVisible: boolean;
  /**
   * Closes without acknowledgement. Both the modal and the close button in the top strip receive
   * it.
   */
  hide: () => void;
  /** Called when the user acknowledges the policy. This function must also hide the sheet. */
  onContinue: () => void;
};

/**
 * The side margin is 0 because the scroll content around the page already has its own horizontal
 * padding.
 */
const LOOK = 'body { margin: 8px 0; font-family: system-ui, sans-serif }';

/** Shows an example of a privacy policy. The text is bundled with the app. Not used by any screen yet. */
export const PrivacyModal = memo(function PrivacyModal({ isVisible, hide, onContinue }: Props) {
  // The strips follow the ScrollView so that they are drawn over the text. The modal's own close
  // button is hidden because the top strip holds one. With box-none, touches beside that button
  // pass through to the scrolling text. The bottom gradient reaches full white at 0.4 of its
  // height, so the middle of the strip, where the button is centred, is opaque.
  return (
    <CentredModal
      hasClose
      hideCloseButton
      fades
      canSwipe={false}
      isVisible={isVisible}
      hide={hide}
      name="privacy:title"
      style={styles.card}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.badge}>
          <Image accessible={false} source={images.ic_privacy} />
        </View>
        <BaseText accessibilityRole="header" textKey="privacy:title" style={headingStyles.title} />
        <BaseText textKey="privacy:brief_summary" style={headingStyles.text} />
        <View style={styles.policy}>
          <Page html={privacyPolicy} css={LOOK} />
        </View>
        <BaseText textKey="common:qova_fullname" style={styles.address} />
        <BaseText textKey="common:qova_address" style={styles.address} />
      </ScrollView>
      <LinearGradient colors={[COLORS.WHITE_0, COLORS.WHITE]} locations={[0, 0.4]} style={styles.foot}>
        <BaseButton gradient text="privacy:i_acknowledge" onPress={onContinue} />
      </LinearGradient>
      <LinearGradient colors={[COLORS.WHITE, COLORS.WHITE_0]} pointerEvents="box-none" style={styles.head}>
        <CloseButton onPress={hide} size={20} />
      </LinearGradient>
    </CentredModal>
  );
});

/**
 * Shared by both strips. Without "as const", position would widen to string and no longer fit the
 * style type.
 */
const STRIP = { position: 'absolute', left: 0, right: 0, paddingHorizontal: scaleWidth(20) } as const;

/**
 * The bottom padding of the content equals the height of the foot, scaleHeight(100), so the last
 * address line can be scrolled clear of the button. The badge uses scaleHeight for its width too,
 * which keeps it square, and a radius of half its side (30 of 60) makes it a circle.
 */
const styles = StyleSheet.create({
  card: { height: SIZES.HEIGHT - scaleHeight(200), borderRadius: scaleHeight(12), overflow: 'hidden' },
  content: {
    alignItems: 'center',
    paddingTop: scaleHeight(30),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(100),
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(60),
    height: scaleHeight(60),
    marginBottom: scaleHeight(16),
    borderRadius: scaleHeight(30),
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
  policy: { alignSelf: 'stretch', marginTop: scaleHeight(10) },
  address: { ...TEXT.body, textAlign: 'center' },
  foot: { ...STRIP, bottom: 0, height: scaleHeight(100), justifyContent: 'center' },
  head: { ...STRIP, top: 0, height: scaleHeight(80), alignItems: 'flex-end', paddingTop: scaleHeight(15) },
});
