/*
 * Draws one trusted contact as a card with the full name, the relationship and the email address.
 * The whole card is a single button that calls `onPress`; the three dots are only a picture and
 * don't react on their own.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { UserTrustedContact } from '@/api/records/trusted_contacts';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { transformRelationship } from '@/shared/people/personal_data/pick_lists/ranges';
import type { TextKey } from '@/translations';

type Props = { contact: UserTrustedContact; onPress: () => void };

/**
 * "Ann" and "Li" give "Ann Li". Both names must be present: an empty last name leaves a space at
 * the end, and a missing one would appear as "undefined".
 */
export const fullName = ({ firstName, lastName }: UserTrustedContact) => `${firstName} ${lastName}`;

/**
 * The relationship is stored as a code such as "FRIEND", so it goes through
 * `transformRelationship` before it's shown. The email address is shown as it is.
 */
export const ContactCard = ({ contact, onPress }: Props) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={0.7} onPress={onPress} style={styles.card}>
    <View style={styles.header}>
      <BaseText style={styles.name}>{fullName(contact)}</BaseText>
      <View style={styles.dots}>
        <Icons type="entypo" name="dots-three-vertical" size={14} color={COLORS.RHINO} />
      </View>
    </View>
    <Row caption="verify_identity:trusted.relationship" value={transformRelationship(contact.relationship)} />
    <Row caption="verify_identity:trusted.email" value={contact.email} />
  </TouchableOpacity>
);

/**
 * `caption` is a translation key, while `value` is shown as plain text.
 */
const Row = ({ caption, value }: { caption: TextKey; value: string }) => (
  <View style={styles.row}>
    <BaseText textKey={caption} style={styles.caption} />
    <BaseText style={styles.value}>{value}</BaseText>
  </View>
);

/**
 * The name takes the free width and so pushes the dots to the right edge. A value may shrink below
 * its natural width, so a long email address wraps instead of pushing its caption out of the row.
 * The shadow properties work on iOS, and Android draws its shadow from `elevation`.
 */
const styles = StyleSheet.create({
  card: {
    gap: scaleHeight(10),
    padding: scaleHeight(16),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.WHITE,
    shadowColor: COLORS.RHINO,
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 0.08,
    shadowRadius: 8,
    elevation: 2,
  },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: scaleWidth(10) },
  name: { ...TEXT.row, flex: 1 },
  dots: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(26),
    height: scaleHeight(26),
    borderRadius: scaleHeight(6),
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: scaleWidth(16) },
  caption: { ...TEXT.detail, color: INK.quiet },
  value: { ...TEXT.detail, flexShrink: 1, minWidth: 0, textAlign: 'right' },
});
