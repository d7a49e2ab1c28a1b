import { StyleSheet } from 'react-native';
import { COLORS, FONTS, INK, INK_ON_DARK } from '@/config/theme';
import { growingField } from '@/platform/growing_field';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';

export const FIELD_TEXT = { fontFamily: FONTS.SEMI, fontSize: scaleFont(19), lineHeight: scaleFont(23) };

export const inputStyles = StyleSheet.create({
  container: { width: '100%' },
  labelRow: {
    position: 'absolute',
    // If the phone is set to a large font size, the label grows upwards instead of covering the field.
    bottom: '100%',
    marginBottom: -scaleHeight(2),
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  label: { flexDirection: 'row', alignItems: 'center' },
  /** Style of the label, the error and the hint. */
  small: {
    color: INK.quiet,
    fontFamily: FONTS.MEDIUM,
    fontSize: scaleFont(12),
    lineHeight: scaleHeight(15),
  },
  wrong: { color: INK.fall },
  info: { marginLeft: scaleWidth(5), color: COLORS.CADET_BLUE },
  row: { flexDirection: 'row', alignItems: 'center' },
  untouchable: { pointerEvents: 'none' },
  field: {
    flex: 1,
    minWidth: 0,
    height: scaleHeight(42),
    padding: 0,
    borderBottomWidth: 2,
    outlineStyle: 'solid', // Hides the browser's focus ring, because the border already shows the focus.
    outlineWidth: 0,
    color: COLORS.HAITI,
    ...FIELD_TEXT,
  },
  multiline: {
    ...growingField,
    minHeight: scaleHeight(42),
    paddingVertical: scaleHeight(8),
    textAlignVertical: 'center',
  },
  frame: { borderWidth: 1 },
  placeholder: { ...FIELD_TEXT, fontFamily: FONTS.LIGHT },
  eye: { position: 'absolute', right: scaleWidth(4) },
  below: { marginTop: scaleHeight(4) },
  focusHint: { color: INK.link },
  description: {
    position: 'absolute',
    bottom: -scaleHeight(20),
    color: INK.warning,
    fontFamily: FONTS.REGULAR,
    fontSize: scaleFont(11),
    lineHeight: scaleFont(13.5),
  },
});

/** Styles that replace those of `inputStyles` on dark backgrounds. */
export const darkInputStyles = StyleSheet.create({
  small: { color: INK_ON_DARK.quiet },
  wrong: { color: INK_ON_DARK.fall },
  field: { color: COLORS.WHITE },
});
