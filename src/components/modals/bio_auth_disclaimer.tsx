/*
 * Shows the consent text in an overlay whose visibility the parent controls. Cancel, the close
 * button and the overlay's own `hide` all lead to `close`, while Enable calls `close` and then
 * `onPress`. The texts scroll, but the buttons lie outside the `ScrollView` and so stay within
 * reach on a small screen or with large type.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { ButtonPair } from '../buttons/button_pair';
import { Icons } from '../icons/icons';
import { cardStyles } from '../overlays/card_styles';
import { CloseButton } from '../overlays/close_button';
import { InPlaceOverlay } from '../overlays/in_place_overlay';
import { BaseText } from '../text/base_text';
import { BulletPoint } from '../text/bullet_point';

type Props = {
  /**
   * The component never hides itself: `close` has to make the parent set this to false.
   */
  isVisible: boolean;
  /** Hides the disclaimer. Called whenever the user closes it, and before `onPress`. */
  close: () => void;
  /** Enables biometric sign-in. */
  onPress: () => void;
};

/**
 * Asks for consent before biometric sign-in is enabled, because everybody whose face or fingerprint is stored on the
 * phone can then sign in.
 */
export const BioAuthDisclaimer = ({ isVisible, close, onPress }: Props) => (
  <InPlaceOverlay hasClose isVisible={isVisible} hide={close} name="bio_disclaimer:title" backdropExitMs={50}>
    <View style={cardStyles.card}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={styles.badge}>
          <Icons name="logo" size={36} color={COLORS.PICTON_BLUE} />
        </View>
        <BaseText accessibilityRole="header" textKey="bio_disclaimer:title" style={styles.title} />
        <BaseText textKey="bio_disclaimer:description_1" style={styles.text} />
        <BaseText textKey="bio_disclaimer:description_2" style={[styles.text, styles.heavy]} />
        {(['bio_disclaimer:description_3', 'bio_disclaimer:description_4'] as const).map((textKey) => (
          <BulletPoint key={textKey} textKey={textKey} style={styles.text} />
        ))}
      </ScrollView>
      <ButtonPair
        quiet={{ text: 'common:cancel', onPress: close }}
        main={{
          text: 'common:enable',
          onPress: () => {
            // Hiding is requested before `onPress` starts, so whatever that shows or changes comes
            // after the request. `close` is therefore no sign of refusal, as it also runs when the
            // user agrees; only `onPress` tells the two apart. Neither result is awaited.
            close();
            onPress();
          },
        }}
        height={scaleHeight(50)}
        style={styles.buttons}
      />
      <CloseButton onPress={close} style={cardStyles.close} />
    </View>
  </InPlaceOverlay>
);

/**
 * The badge is a circle because its radius of 35 is half its side of 70 and all three sizes use
 * `scaleHeight`. `heavy` follows `text` in the style array, so its colour and font win.
 */
const styles = StyleSheet.create({
  content: { paddingTop: scaleHeight(30), paddingHorizontal: scaleWidth(20) },
  badge: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(70),
    height: scaleHeight(70),
    borderRadius: scaleHeight(35),
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
  title: {
    ...TEXT.title,
    marginVertical: scaleHeight(18),
    textAlign: 'center',
  },
  text: {
    ...TEXT.body,
    marginBottom: scaleHeight(12),
    color: INK.quiet,
  },
  heavy: { color: COLORS.HAITI, fontFamily: FONTS.SEMI },
  buttons: { padding: scaleWidth(20), paddingTop: scaleHeight(8) },
});
