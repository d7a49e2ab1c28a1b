/*
 * Draws a contact's round picture, with a user icon in place of a missing picture and a star for
 * favourites.
 */
import { Image, StyleSheet, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { Icons } from '../../icons/icons';

/**
 * An empty `uri` counts as missing, so the icon replaces it. The star is positioned absolutely, so
 * it doesn't shift the picture.
 */
export const Avatar = ({ uri, isFavorite }: { uri?: string; isFavorite?: boolean }) => (
  <View style={styles.field}>
    {uri ? (
      <Image source={{ uri }} style={styles.picture} />
    ) : (
      <Icons type="fontAwesome" name="user" size={18} color={COLORS.CADET_BLUE} />
    )}
    {isFavorite ? <Icons name="star" size={12} color={COLORS.YELLOW_SEA} style={styles.star} /> : null}
  </View>
);

/**
 * Both sides and the radius use `scaleHeight`, which keeps the field a circle.
 */
const styles = StyleSheet.create({
  field: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(40),
    height: scaleHeight(40),
    borderRadius: scaleHeight(20),
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  picture: { width: '100%', height: '100%', borderRadius: scaleHeight(20) },
  star: { position: 'absolute', top: -2, right: -2 },
});
