/*
 * Draws the pressable row that names the assets of a recurring purchase. With two or more entries,
 * it joins their symbols. Otherwise, `Price` looks up the price and its precision. Only `Price` is
 * an observer, so the row itself doesn't track the store values that `Price` reads.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { withOpener } from '@/components/buttons/opener';
import { Icons } from '@/components/icons/icons';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { COLORS, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { getDecimalsFromIncrement } from '@/services/trading/decimals';
import { findMainInstrument } from '@/services/trading/price_in_cad';
import { useStores } from '@/stores/context';
import { i18n, phrase } from '@/translations';
import { decimal } from '@/utils/decimal';

type Props = {
  /**
   * Assets that the recurring purchase buys. An asset is undefined if it isn't configured or hasn't been chosen yet.
   */
  products: readonly (ProductConfig | undefined)[];
  onPress: () => void;
};

/** Shows the assets that a recurring purchase buys. If there is only one, also shows its current price. */
export function AssetLine({ products, onPress }: Props) {
  // The logo and the accessibility hint depend on the first entry, the layout on the others. If
  // the first of two entries is undefined, the text still names both, with the "unlisted" label
  // for the missing one. An empty array is treated like a single undefined entry.
  const [product, ...others] = products;
  return (
    <TouchableOpacity
      accessibilityHint={product && i18n.t('common:choose_asset')}
      accessibilityRole="button"
      activeOpacity={0.7}
      onPress={withOpener(onPress)}
      style={styles.line}
    >
      <Logo uri={product?.iconMobile} size={26} />
      {others.length ? (
        <BaseText style={styles.text}>
          {products.map((one) => one?.symbol ?? i18n.t('recurring_purchase:unlisted')).join(', ')}
        </BaseText>
      ) : (
        <Price product={product} />
      )}
      <Icons type="material" name="keyboard-arrow-down" size={22} color={COLORS.HAITI} />
    </TouchableOpacity>
  );
}

const Price = observer(({ product }: { product?: ProductConfig }) => {
  const { getPriceInCad } = useStores();
  // Without a product, neither lookup runs. A price of 0 or undefined is falsy, so the placeholder
  // replaces the number.
  const price = product && getPriceInCad(product.productId);
  const instrument = product && findMainInstrument(product.productId);
  // The same number of decimals is used for rounding and for display. It comes from an increment
  // of 0.01 if the instrument or its increment is missing.
  const decimals = getDecimalsFromIncrement(instrument?.priceIncrement ?? 0.01);
  return (
    <>
      {product ? (
        <BaseText textKey={phrase(`1 ${product.symbol} ≈`)} style={styles.text} />
      ) : (
        <BaseText textKey="common:choose_asset" style={styles.text} />
      )}
      {price ? (
        <NumberText decimalScale={decimals} suffix=" CAD" style={styles.text}>
          {decimal(price).dp(decimals)}
        </NumberText>
      ) : (
        <BaseText textKey="common:none" style={styles.text} />
      )}
    </>
  );
});

/**
 * `minHeight` stays at 44 or more even where the scaled value is smaller, and `flexWrap` moves
 * content that doesn't fit to another row.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    gap: scaleWidth(6),
    minHeight: Math.max(44, scaleHeight(52)),
    paddingHorizontal: scaleWidth(14),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.CATSKILL,
  },
  text: TEXT.row,
});
