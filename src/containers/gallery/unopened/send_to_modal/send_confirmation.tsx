/*
 * Lays out a static confirmation step from top to bottom: a title, a gradient card with amount and
 * recipient, a details line and a fingerprint prompt. The component takes no props and holds no
 * state. The amount, value, name and short address come from SAMPLE, while the labels are
 * translation keys.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { COLORS, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { SAMPLE } from './sample';

/** Preview of the step in which the user confirms a payment. None of its elements react to touch. */
export const SendConfirmation = () => (
  <View style={styles.view}>
    <BaseText
      accessibilityRole="header"
      textKey="contacts:send.use_touch_id_to_confirm"
      style={styles.title}
    />
    <LinearGradient colors={[COLORS.RHINO, COLORS.PORT]} style={styles.card}>
      <Image accessible={false} source={images.ic_watermark} style={styles.watermark} />
      <BaseText capitalize textKey="contacts:send.send" style={styles.white} />
      <BaseText style={[TEXT.heading, styles.white]}>{SAMPLE.amount}</BaseText>
      <BaseText style={styles.white}>{SAMPLE.value}</BaseText>
      <BaseText capitalize textKey="contacts:send.to" style={[styles.white, styles.to]} />
      <View style={styles.line}>
        <Image accessible={false} source={images.avatar} style={styles.avatar} />
        <View>
          <BaseText style={[TEXT.row, styles.white]}>{SAMPLE.name}</BaseText>
          <BaseText style={styles.white}>{SAMPLE.shortAddress}</BaseText>
        </View>
      </View>
    </LinearGradient>
    <View style={styles.line}>
      <BaseText capitalize textKey="contacts:send.details" style={TEXT.label} />
      <Icons name="simple_arrow_down" size={10} color={COLORS.HAITI} />
    </View>
    <View style={styles.touch}>
      <Icons type="materialCommunity" name="fingerprint" size={56} color={COLORS.PICTON_BLUE} />
      <BaseText textKey="contacts:send.use_touch_id" style={TEXT.body} />
    </View>
  </View>
);

/**
 * One scaled number serves as width and height, so the picture stays square on every screen, and
 * half of it as radius makes a circle: 40 gives a radius of 20 at a scale of 1.
 */
const AVATAR = scaleHeight(40);

/**
 * The automatic top margin of the fingerprint block takes up the free height of the view, which
 * pushes the block to the bottom; this works only while flexGrow lets the view fill its parent.
 * The watermark is positioned absolutely, so it takes no room among the card's rows, and the
 * card's hidden overflow cuts it off at the rounded corners.
 */
const styles = StyleSheet.create({
  view: { flexGrow: 1, gap: scaleHeight(20) },
  title: { ...TEXT.title, textAlign: 'center' },
  card: {
    gap: scaleHeight(6),
    padding: scaleHeight(20),
    borderRadius: scaleHeight(14),
    overflow: 'hidden',
  },
  watermark: { position: 'absolute', right: 0, bottom: 0 },
  white: { color: COLORS.WHITE },
  to: { marginTop: scaleHeight(14) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(10) },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
  touch: { alignItems: 'center', gap: scaleHeight(10), marginTop: 'auto' },
});
