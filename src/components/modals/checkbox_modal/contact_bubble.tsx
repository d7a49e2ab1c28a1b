import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { COMPANY, phrase } from '@/translations';

const { legalName, address, website, supportEmail } = COMPANY;
const [street, ...place] = address;
const LINES = [`Address: ${street}`, ...place, `Website: ${website}`, `Email: ${supportEmail}`];

/**
 * Shows the contact details of the company that asks for the user's consent. The bubble points at the info icon in the
 * label of a checkbox.
 */
export const ContactBubble = ({ icon }: { icon: LayoutRectangle }) => (
  <View style={[styles.place, { top: icon.y - scaleHeight(15), left: icon.x + LABEL_LEFT }]}>
    <View style={styles.bubble}>
      <BaseText textKey={phrase(legalName)} style={styles.name} />
      {LINES.map((line) => (
        <BaseText key={line} textKey={phrase(line)} />
      ))}
    </View>
    <View style={styles.tip} />
  </View>
);

/** Distance between the left edges of a checkbox and its label. */
const LABEL_LEFT = scaleHeight(24) + scaleWidth(10);
const TIP_HEIGHT = scaleHeight(13);

const styles = StyleSheet.create({
  place: { position: 'absolute', width: scaleWidth(16), height: TIP_HEIGHT },
  bubble: {
    position: 'absolute',
    bottom: TIP_HEIGHT,
    right: -scaleWidth(14),
    width: scaleWidth(220),
    padding: scaleWidth(12),
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.PICTON_BLUE,
  },
  name: { fontFamily: FONTS.SEMI },
  tip: {
    borderTopWidth: TIP_HEIGHT,
    borderTopColor: COLORS.PICTON_BLUE,
    borderLeftWidth: scaleWidth(8),
    borderLeftColor: COLORS.TRANSPARENT,
    borderRightWidth: scaleWidth(8),
    borderRightColor: COLORS.TRANSPARENT,
  },
});
