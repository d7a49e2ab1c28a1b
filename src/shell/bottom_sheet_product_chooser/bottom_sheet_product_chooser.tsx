import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { SearchSheet } from '@/components/overlays/search_sheet';
import { RemoteImage } from '@/components/remote_image';
import { BaseText } from '@/components/text/base_text';
import { QOVA_CONFIG } from '@/config/qova_config';
import { COLORS, FONTS, INK, SIZES, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { getOfferedProducts, searchProducts } from './offered_products';

/** Sheet for choosing a product. The whole app shares it: `utilsStore.askForProduct` opens it. */
export const BottomSheetProductChooser = observer(() => {
  const { isProductChooserVisible, closeProductChooser } = useStores().utilsStore;
  const [products] = useState(() => getOfferedProducts(QOVA_CONFIG.getProducts()));
  const [query, setQuery] = useState('');
  const found = useMemo(() => searchProducts(products, query), [products, query]);

  const pick = (product: ProductConfig) => {
    closeProductChooser(product);
    Keyboard.dismiss();
  };

  return (
    <SearchSheet
      isVisible={isProductChooserVisible}
      hide={() => closeProductChooser()}
      height={SIZES.HEIGHT * 0.94}
      title="common:choose_asset"
      placeholder="markets:search_placeholder"
      query={query}
      setQuery={setQuery}
      items={found}
      keyOf={({ symbol }) => symbol}
      renderItem={(product) => <ProductRow product={product} onPress={() => pick(product)} />}
    />
  );
});

const ProductRow = ({ product, onPress }: { product: ProductConfig; onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={onPress} style={styles.row}>
    <RemoteImage uri={product.iconMobile} style={styles.icon} />
    <View style={styles.names}>
      <BaseText style={[styles.symbol, product.symbol.length > 15 && styles.longSymbol]}>
        {product.symbol}
      </BaseText>
      <BaseText style={styles.fullName}>{product.fullName}</BaseText>
    </View>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scaleHeight(60),
    padding: scaleHeight(12),
    marginBottom: scaleHeight(8),
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.CATSKILL,
  },
  icon: { width: scaleHeight(34), height: scaleHeight(34), marginRight: scaleWidth(12) },
  names: { flex: 1 },
  symbol: { ...TEXT.row, fontFamily: FONTS.SEMI },
  longSymbol: { fontSize: scaleFont(13) },
  fullName: { ...TEXT.caption, color: INK.quiet },
});
