/*
 * Shows an asset's icon and a heading in one centred row. Only the translated title is put in
 * capitals; the symbol follows as it is spelled in the configuration. Because the heading is
 * assembled here and has no translation key of its own, it goes through `phrase` to serve as a
 * `textKey`.
 */
import { StyleSheet, View } from 'react-native';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, phrase, type TextKey } from '@/translations';

type Props = { title: TextKey; product: Pick<ProductConfig, 'symbol' | 'iconMobile'> };

/** Title such as "SEND BTC", beside the asset's icon. */
export const AssetTitle = ({ title, product: { symbol, iconMobile } }: Props) => (
  <View style={styles.row}>
    <Logo uri={iconMobile} size={28} />
    <BaseText
      accessibilityRole="header"
      textKey={phrase(`${i18n.t(title).toUpperCase()} ${symbol}`)}
      style={styles.title}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleWidth(10),
    marginTop: scaleHeight(24),
  },
  title: TEXT.title,
});
