import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import { BaseText } from '../../text/base_text';
import { Logo } from '../base_row/logo';

type Props = PropsWithChildren<{
  /**
   * Products that the user buys. Contains undefined in place of a product that is missing from the app's configuration.
   */
  products: readonly (ProductConfig | undefined)[];
  /** Element to the right of the product names. */
  status: ReactNode;
  onPress: () => void;
}>;

/** Card of a recurring purchase, or of one of its individual purchases. The children show the details. */
export const RecurringCard = ({ products, status, onPress, children }: Props) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={onPress} style={styles.card}>
    <View style={styles.header}>
      <Logo uri={products[0]?.iconMobile} size={28} />
      <BaseText style={styles.name}>
        {products.map((one) => one?.fullName ?? i18n.t('recurring_purchase:unlisted')).join(', ')}
      </BaseText>
      {status}
    </View>
    {children}
  </TouchableOpacity>
);

/** Shows a label on the left and its value on the right. */
export const CardLine = ({ title, children }: PropsWithChildren<{ title: AnyText }>) => (
  <View style={styles.line}>
    <BaseText textKey={title} style={styles.title} />
    {children}
  </View>
);

export const lineText = { ...TEXT.label, flexShrink: 1, textAlign: 'right' } as const;

const styles = StyleSheet.create({
  card: {
    gap: scaleHeight(10),
    marginBottom: scaleHeight(8),
    paddingHorizontal: scaleWidth(14),
    paddingVertical: scaleHeight(14),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.CATSKILL,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(10) },
  name: { ...TEXT.row, fontFamily: FONTS.SEMI, flex: 1 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleWidth(12),
  },
  title: { ...TEXT.detail, color: INK.quiet },
});
