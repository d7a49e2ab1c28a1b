import type { PropsWithChildren, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BackButton } from '@/components/buttons/back_button';
import { Logo } from '@/components/list_items/base_row/logo';
import { FixedTextSize } from '@/components/text/text_size';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = PropsWithChildren<{
  /** URL of the asset's icon. */
  icon?: string;
  figures: ReactNode;
  style?: StyleProp<ViewStyle>;
}>;

/** Header of the screens for trading in a single market. Shows its children beside the asset's icon. */
export const MarketHeader = ({ icon, figures, style, children }: Props) => (
  <View style={[styles.card, style]}>
    <View style={styles.line}>
      <BackButton style={styles.back} arrowStyle={styles.arrow} />
      <Logo uri={icon} size={24} />
      {children}
    </View>
    <FixedTextSize value>{figures}</FixedTextSize>
  </View>
);

const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    gap: scaleHeight(10),
    paddingTop: SIZES.TOP_INSET + scaleHeight(14),
    paddingHorizontal: scaleWidth(16),
    paddingBottom: scaleHeight(14),
    borderBottomLeftRadius: scaleHeight(16),
    borderBottomRightRadius: scaleHeight(16),
    backgroundColor: COLORS.PORT_GORE_LIGHT,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(10) },
  back: { position: 'relative', top: 0, left: 0, marginRight: scaleWidth(4) },
  arrow: { color: COLORS.WHITE },
});
