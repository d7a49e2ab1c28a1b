/*
 * Shows a bottom-anchored confirmation sheet for one contact, with a picture, two translated
 * texts, a card with the contact's name and address, and a button. Nothing is kept in state:
 * visibility and contact come in as props, and both the sheet and its close button report back
 * through the same `hide` callback. The parent therefore has to turn `isVisible` off itself.
 */
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { BaseButton } from '@/components/buttons/base_button';
import { Icons } from '@/components/icons/icons';
import { cardStyles } from '@/components/overlays/card_styles';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { COLORS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, phrase } from '@/translations';

/**
 * Both strings in `address` are shown as they are, without translation or shortening in code. A
 * long `address.address` is limited to one line by the text component.
 */
type Props = { isVisible: boolean; hide: () => void; address: { name: string; address: string } };

/**
 * Serves twice, as the name of the sheet and as the text key of its heading, so it has to stay an
 * existing translation key.
 */
const TITLE = 'congratulations:your_contact_added';
/**
 * Joined to the translated verb for the button label. The result is finished text and no longer a
 * key, so it goes through `phrase`.
 */
const BTC = 'BTC';

/** Confirms that a contact was added. The button does nothing. Not used by any screen yet. */
export const CongratulationsAddContactModal = ({ isVisible, hide, address }: Props) => (
  <Sheet hasClose isVisible={isVisible} hide={hide} name={TITLE} height={SIZES.HEIGHT - scaleHeight(76)}>
    <FittingScroll contentContainerStyle={styles.content}>
      <Image accessible={false} source={images.success} style={styles.picture} />
      <BaseText accessibilityRole="header" textKey={TITLE} style={headingStyles.title} />
      <BaseText textKey="congratulations:do_you_want_to_receive" style={headingStyles.text} />
      <View accessible style={styles.card}>
        <Icons type="entypo" name="user" size={24} color={COLORS.PICTON_BLUE} />
        <View style={styles.contact}>
          <BaseText style={TEXT.row}>{address.name}</BaseText>
          <BaseText numberOfLines={1} style={styles.address}>
            {address.address}
          </BaseText>
        </View>
      </View>
      <BaseButton gradient text={phrase(`${i18n.t('contacts:send.send')} ${BTC}`)} style={styles.button} />
    </FittingScroll>
    <CloseButton onPress={hide} style={cardStyles.close} />
  </Sheet>
);

/**
 * `flexGrow` lets the content fill the sheet, which gives the button's automatic top margin free
 * space to push it to the bottom.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    paddingHorizontal: scaleWidth(20),
    paddingTop: scaleHeight(30),
    paddingBottom: scaleHeight(30),
  },
  picture: { height: scaleHeight(170), marginBottom: scaleHeight(20), resizeMode: 'contain' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: scaleWidth(12),
    marginVertical: scaleHeight(30),
    padding: scaleHeight(16),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.CATSKILL,
  },
  contact: { flex: 1, gap: scaleHeight(4) },
  address: { ...TEXT.detail, color: INK.quiet },
  button: { marginTop: 'auto' },
});
