/*
 * Draws a country and its dialling code as a pressable row.
 */
import { StyleSheet } from 'react-native';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { BaseText } from '../text/base_text';
import { BaseRow } from './base_row/base_row';

type Props = {
  /** Name of the country. */
  title: string;
  /** Dialling code of the country, such as "+93". */
  code: string;
  onPress: () => void;
};

/**
 * The code is a child of the row and not its subtitle. A choice calls `onPress` without arguments,
 * so the caller has to bind the country itself.
 */
export const NumberCode = ({ title, code, onPress }: Props) => (
  <BaseRow onPress={onPress} title={title} titleStyle={styles.title} style={styles.row}>
    <BaseText style={styles.code}>{code}</BaseText>
  </BaseRow>
);

/**
 * In `title`, `fontFamily` must follow the spread, or the font of `TEXT.title` would win.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: scaleHeight(50),
    marginVertical: scaleHeight(2.5),
    paddingHorizontal: scaleWidth(15),
    backgroundColor: COLORS.WHITE,
  },
  title: { ...TEXT.title, fontFamily: FONTS.MEDIUM },
  code: {
    ...TEXT.row,
    color: INK.quiet,
  },
});
