import { StyleSheet } from 'react-native';
import { COLORS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

export const cardStyles = StyleSheet.create({
  card: {
    flexShrink: 1,
    alignSelf: 'center',
    width: SIZES.WIDTH - scaleWidth(40),
    marginVertical: scaleHeight(20),
    borderRadius: scaleHeight(14),
    backgroundColor: COLORS.WHITE,
  },
  close: { position: 'absolute', top: scaleHeight(15), right: scaleHeight(15) },
  /** Title that leaves space for the close button on its right. */
  title: {
    ...TEXT.title,
    marginRight: scaleHeight(40),
  },
  /** Centred title that leaves space for the close button. */
  centredTitle: {
    ...TEXT.title,
    marginHorizontal: scaleWidth(36),
    textAlign: 'center',
  },
  text: {
    ...TEXT.body,
    marginTop: scaleHeight(12),
    color: INK.quiet,
  },
});
