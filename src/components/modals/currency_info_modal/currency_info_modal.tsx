/*
 * Shows an asset's logo, name and description on a card, with a button that opens its learn page.
 * The product is looked up by its symbol at each render and supplies the image, the texts and the
 * link. Only the description scrolls, so the title and the button stay in view when the text is
 * long. Opening the link doesn't call `hide`, so the dialog remains until the user closes it.
 */
import { Image, StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { cardStyles } from '@/components/overlays/card_styles';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { InPlaceOverlay } from '@/components/overlays/in_place_overlay';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, SIZES, TEXT } from '@/config/theme';
import { openUrl } from '@/platform/open_url';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { learnPageUrl } from './learn_page';

type Props = {
  /** Symbol of the product. If the product isn't configured, nothing is shown. */
  abbreviation: string;
  isVisible: boolean;
  hide: () => void;
};

/**
 * Milliseconds, used for both fading in and fading out.
 */
const FADE_MS = 100;
/**
 * Extends the button's touch area by 10 on every side without changing how it looks.
 */
const HIT_SLOP = { top: 10, bottom: 10, left: 10, right: 10 };

/** Dialog that describes an asset and has a link to more information. It covers the screen that renders it. */
export function CurrencyInfoModal({ abbreviation, isVisible, hide }: Props) {
  const product = OmsService.getProduct(abbreviation);
  // Takes effect even while `isVisible` is true, and removes the overlay at once without fading it
  // out.
  if (!product) return null;
  return (
    <InPlaceOverlay
      isVisible={isVisible}
      hasClose
      hide={hide}
      name="simple_trading:information"
      place={styles.place}
      fades
      enterMs={FADE_MS}
      exitMs={FADE_MS}
    >
      <View style={styles.card}>
        <BaseText accessibilityRole="header" textKey="simple_trading:information" style={styles.title} />
        <CloseButton onPress={hide} style={cardStyles.close} />
        <Image source={{ uri: product.iconMobile }} style={styles.logo} />
        <BaseText style={styles.name}>{product.fullName}</BaseText>
        <FittingScroll style={styles.scroll}>
          <BaseText style={styles.description}>{product.description}</BaseText>
        </FittingScroll>
        <BaseButton
          gradient
          text="common:more_info"
          hitSlop={HIT_SLOP}
          onPress={() => openUrl(learnPageUrl(product))}
        />
      </View>
    </InPlaceOverlay>
  );
}

/**
 * The card may shrink when space is short, and the description's area doesn't grow beyond its
 * text. The card is `SIZES.WIDTH` less a scaled 40 wide; centred in that width, it leaves a scaled
 * 20 on each side.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', paddingTop: SIZES.TOP_INSET },
  card: {
    flexShrink: 1,
    alignItems: 'center',
    width: SIZES.WIDTH - scaleWidth(40),
    padding: scaleHeight(20),
    borderRadius: scaleHeight(14),
    backgroundColor: COLORS.WHITE,
  },
  title: TEXT.title,
  logo: { width: scaleWidth(60), height: scaleWidth(60), marginTop: scaleHeight(20), resizeMode: 'contain' },
  name: {
    ...TEXT.title,
    fontFamily: FONTS.MEDIUM,
    marginVertical: scaleHeight(12),
    textAlign: 'center',
  },
  scroll: { flexGrow: 0, marginBottom: scaleHeight(20) },
  description: {
    ...TEXT.body,
    textAlign: 'center',
    color: INK.quiet,
  },
});
