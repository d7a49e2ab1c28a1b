import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import type { AnyText } from '@/translations';

/** A value on a ground of its own, above its name. */
export const Tile = ({ label, children }: PropsWithChildren<{ label: AnyText }>) => (
  <View accessible style={styles.tile}>
    {children}
    <BaseText capitalize textKey={label} style={styles.label} />
  </View>
);

/** For the value. */
export const tileText = { ...TEXT.row, fontFamily: FONTS.SEMI, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  tile: {
    // two of the same width beside each other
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
