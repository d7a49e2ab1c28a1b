import { StyleSheet } from 'react-native';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

export const receiptStyles = StyleSheet.create({
  zone: {
    width: '100%',
    borderWidth: 1,
    borderColor: COLORS.MYSTIC_05,
    borderRadius: scaleHeight(12),
  },
  badge: { alignSelf: 'center', marginVertical: scaleHeight(18), borderRadius: scaleHeight(50) },
  badgeIcon: { marginVertical: 0 },
  title: {
    ...TEXT.row,
    textAlign: 'center',
  },
  description: {
    ...TEXT.body,
    height: scaleHeight(60),
    marginTop: scaleHeight(20),
    textAlign: 'center',
    color: INK.quiet,
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleHeight(66),
    marginTop: scaleHeight(20),
    marginBottom: scaleHeight(8),
    marginHorizontal: scaleHeight(8),
    paddingHorizontal: scaleWidth(10),
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.CADET_BLUE_01,
  },
  fileBox: {
    width: scaleHeight(38),
    height: scaleHeight(38),
    marginRight: scaleWidth(10),
    borderRadius: scaleHeight(8),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.DOWNY_02,
  },
  fileTitle: {
    ...TEXT.row,
    color: COLORS.BLACK,
  },
  fileSize: { ...TEXT.detail, color: INK.quiet },
  remove: { position: 'absolute', right: scaleWidth(17) },
});
