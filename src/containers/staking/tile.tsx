import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import type { AnyText } from '@/translations';

/** Box with a value and a label below the value. */
export const Tile = ({ label, children }: PropsWithChildren<{ label: AnyText }>) => (
  <View accessible style={styles.tile}>
    {children}
    <BaseText capitalize textKey={label} style={styles.label} />
  </View>
);

export const tileValueStyle = { ...TEXT.row, fontFamily: FONTS.SEMI, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  tile: {
    // Makes two tiles in the same row equally wide.
    flexGrow: 1,
    flexBasis: '45%',
    alignItems: 'center',
    gap: scaleHeight(4),
    padding: scaleHeight(14),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  label: { ...TEXT.caption, color: INK.quiet },
});
