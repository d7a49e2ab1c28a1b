import { StyleSheet } from 'react-native';
import { COLORS, FONTS } from '@/config/theme';
import { NAVIGATION_BAR_HEIGHT } from '@/platform/safe_area';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';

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
    textAlign: 'center',
    fontFamily: FONTS.MEDIUM,
    fontSize: scaleFont(16),
    lineHeight: scaleFont(19),
  },
  description: {
    height: scaleHeight(60),
    marginTop: scaleHeight(20),
    textAlign: 'center',
    color: COLORS.WATERLOO,
    fontSize: scaleFont(15),
    lineHeight: scaleFont(17),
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
    color: COLORS.BLACK,
    fontFamily: FONTS.MEDIUM,
    fontSize: scaleFont(16),
    lineHeight: scaleFont(19),
  },
  fileSize: { color: COLORS.WATERLOO, fontSize: scaleFont(13), lineHeight: scaleFont(15) },
  options: { paddingBottom: NAVIGATION_BAR_HEIGHT },
  option: { fontFamily: FONTS.REGULAR },
  remove: { position: 'absolute', right: scaleWidth(17) },
});
