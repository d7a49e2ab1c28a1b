/*
 * Confirmation overlay whose visibility follows from its data: it is open exactly while a contact
 * is passed in. It keeps no state and closes nothing by itself. Both buttons only call back to the
 * parent, which has to clear the contact to make the overlay go away, after a deletion as well as
 * after a refusal.
 */
import { StyleSheet, View } from 'react-native';
import type { UserTrustedContact } from '@/api/records/trusted_contacts';
import { BaseButton } from '@/components/buttons/base_button';
import { cardStyles } from '@/components/overlays/card_styles';
import { CloseButton } from '@/components/overlays/close_button';
import { InPlaceOverlay } from '@/components/overlays/in_place_overlay';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { i18n } from '@/translations';

/**
 * The two callbacks are easy to mix up: `cancelPress` belongs to the red button that confirms the
 * deletion, while `close` backs out.
 */
type Props = {
  /**
   * Undefined hides the overlay. Its children are still built on every render, so the code that
   * reads the first and last name has to check for a missing contact and falls back to an empty
   * string.
   */
  contact?: UserTrustedContact;
  /** Closes the sheet without deleting the contact. */
  close: () => void;
  /** Deletes the contact. */
  cancelPress: () => void;
};

/**
 * Kept out of the translations because it is a symbol, not a word.
 */
const MARK = '!';

/** Asks for confirmation before a trusted contact is deleted. */
export const RemoveTrustedModal = ({ contact, close, cancelPress }: Props) => (
  <InPlaceOverlay
    hasClose
    isVisible={contact !== undefined}
    hide={close}
    name="verify_identity:trusted.are_you_sure"
  >
    <View style={[cardStyles.card, styles.card]}>
      <View style={styles.ring}>
        <View style={styles.disc}>
          <BaseText style={styles.mark}>{MARK}</BaseText>
        </View>
      </View>
      <BaseText
        accessibilityRole="header"
        textKey="verify_identity:trusted.are_you_sure"
        style={styles.title}
      />
      <BaseText style={styles.text}>
        {i18n.t('verify_identity:trusted.desc_confirmation1')}
        <BaseText style={styles.name}>{contact ? `${contact.firstName} ${contact.lastName}` : ''}</BaseText>
        {i18n.t('verify_identity:trusted.desc_confirmation2')}
      </BaseText>
      <BaseButton
        gradient
        gradientColors={[COLORS.FROLY, COLORS.MANDY]}
        text="verify_identity:trusted.yes_delete"
        onPress={cancelPress}
      />
      <CloseButton onPress={close} style={cardStyles.close} />
    </View>
  </InPlaceOverlay>
);

/**
 * The disc is a circle, because its radius of 22 is half of its side of 44. The ring has no size
 * of its own: it wraps the disc with a padding of 14, which gives 44 + 2 × 14 = 72 before scaling.
 * Its radius of 40 is more than half of that, so it is round too. A larger disc needs both radii
 * checked.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: scaleHeight(16), padding: scaleHeight(20) },
  ring: { padding: scaleHeight(14), borderRadius: scaleHeight(40), backgroundColor: COLORS.FROLY_01 },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(44),
    height: scaleHeight(44),
    borderRadius: scaleHeight(22),
    backgroundColor: COLORS.MANDY,
  },
  mark: TEXT.heading,
  title: { ...TEXT.title, textAlign: 'center' },
  text: { ...TEXT.body, textAlign: 'center', color: INK.quiet },
  name: { ...TEXT.body, fontFamily: FONTS.MEDIUM, color: COLORS.BLACK },
});
