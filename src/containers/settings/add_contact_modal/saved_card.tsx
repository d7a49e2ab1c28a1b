/*
 * Draws a success page from the submitted form: a picture, the given title and a card with the
 * contact's details. It holds no state and reads the form, not the stored contact. The contact's
 * picture and the product are optional, so the avatar and the logo must cope with a missing URI.
 * The address is cut in the middle if it is too long, which keeps its beginning and end readable.
 */
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Logo } from '@/components/list_items/base_row/logo';
import { Avatar } from '@/components/list_items/contact_item/avatar';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';
import type { ContactForm } from './contact_form';

/** Confirms that a contact has been saved. */
export const SavedCard = ({ title, form }: { title: TextKey; form: ContactForm }) => (
  <View style={styles.content}>
    <Image source={images.success} style={styles.image} />
    <BaseText accessibilityRole="header" textKey={title} style={styles.title} />
    <BaseText textKey="contacts:add_new_contact.success_description" style={styles.text} />
    <View style={styles.card}>
      <Avatar uri={form.picture?.uri} />
      <View style={styles.texts}>
        <BaseText numberOfLines={1} style={styles.name}>
          {form.name}
        </BaseText>
        <View style={styles.line}>
          <Logo uri={form.product?.iconMobile} size={16} />
          <BaseText numberOfLines={1} ellipsizeMode="middle" style={styles.address}>
            {form.address}
          </BaseText>
        </View>
      </View>
    </View>
  </View>
);

/**
 * `texts` takes the width that the avatar leaves over, and `address` may shrink beside the logo.
 * React Native doesn't shrink items by default, so without these two a long address could run out
 * of the card instead of being shortened.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: scaleHeight(14) },
  image: { width: scaleWidth(220), height: scaleHeight(180), resizeMode: 'contain' },
  title: { ...TEXT.heading, textAlign: 'center' },
  text: { ...TEXT.body, textAlign: 'center', color: INK.quiet },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: scaleWidth(12),
    padding: scaleWidth(14),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.CATSKILL,
  },
  texts: { flex: 1, gap: scaleHeight(4) },
  name: TEXT.row,
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(6) },
  address: { flexShrink: 1, color: INK.quiet },
});
