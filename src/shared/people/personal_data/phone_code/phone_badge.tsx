/*
 * Draws the phone image in the centre of a round badge, which the sheets for choosing a channel
 * and entering a code show above their titles.
 */
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

export const PhoneBadge = () => (
  <View style={styles.badge}>
    <Image source={images.phone} style={styles.phone} />
  </View>
);

/**
 * The radius of 45 is half of the side of 90, which makes the badge a circle. Change them
 * together.
 */
const styles = StyleSheet.create({
  badge: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(90),
    height: scaleHeight(90),
    marginBottom: scaleHeight(20),
    borderRadius: scaleHeight(45),
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
  phone: { width: scaleHeight(40), height: scaleHeight(40) },
});
