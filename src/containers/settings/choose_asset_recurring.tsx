import { observer } from 'mobx-react-lite';
import { type ReactElement, useMemo, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { BaseRow } from '@/components/list_items/base_row/base_row';
import { Logo } from '@/components/list_items/base_row/logo';
import { SearchSheet } from '@/components/overlays/search_sheet';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { COLORS, INK, SIZES, TEXT } from '@/config/theme';
import { type ProductConfig, ProductType } from '@/config/web_config';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { getDecimalsFromIncrement } from '@/services/trading/decimals';
import type { RecurringInstrument } from '@/services/trading/recurring_instruments';
import { searchProducts } from '@/shell/bottom_sheet_product_chooser/offered_products';
import { useStores } from '@/stores/context';

type Props = {
  isVisible: boolean;
  hide: () => void;
  /** Called when the user chooses an asset. Must also hide the sheet with the assets. */
  selectProduct: (productId: number) => void;
  /** Instruments that support recurring purchases. */
  instruments: readonly RecurringInstrument[];
  /** Loading indicator or error, shown until the instruments have loaded. */
  notice?: ReactElement;
};

/**
 * Sheet with the assets that support recurring purchases. When the sheet reopens, it still contains the last search
 * text.
 */
export function ChooseAssetRecurring({ isVisible, hide, selectProduct, instruments, notice }: Props) {
  const [query, setQuery] = useState('');
  const products = useMemo(
    () =>
      OmsService.productsArray.filter(
        ({ productId, type, isPrivate }) =>
          type === ProductType.CryptoCurrency &&
          !isPrivate &&
          instruments.some(({ product1Id }) => product1Id === productId),
      ),
    [instruments],
  );
  const choose = (productId: number) => {
    selectProduct(productId);
    Keyboard.dismiss();
  };
  return (
    <SearchSheet
      isVisible={isVisible}
      hide={hide}
      height={SIZES.HEIGHT * 0.94}
      title="common:choose_asset"
      placeholder="markets:search_placeholder"
      query={query}
      setQuery={setQuery}
      items={searchProducts(products, query)}
      keyOf={({ symbol }) => symbol}
      empty={notice}
      renderItem={(product) => (
        <BaseRow
          icon={<Logo uri={product.iconMobile} />}
          title={product.symbol}
          subtitle={product.fullName}
          value={
            <Price
              product={product}
              instrument={instruments.find(({ product1Id }) => product1Id === product.productId)}
            />
          }
          onPress={() => choose(product.productId)}
          style={styles.row}
          titleStyle={product.symbol.length > 15 && styles.long}
        />
      )}
    />
  );
}

/**
 * Shows the current price of an asset. This is a separate component, so that a price change doesn't render the whole
 * list again.
 */
const Price = observer(
  ({ product, instrument }: { product: ProductConfig; instrument?: RecurringInstrument }) => {
    const price = useStores().getPriceInCad(product.productId);
    if (!price) return <BaseText textKey="common:none" style={styles.price} />;
    const decimals = getDecimalsFromIncrement(instrument?.priceIncrement);
    return (
      <NumberText prefix="$" suffix=" CAD" decimalScale={decimals} style={styles.price}>
        {price}
      </NumberText>
    );
  },
);

const styles = StyleSheet.create({
  row: {
    minHeight: scaleHeight(60),
    marginBottom: scaleHeight(8),
    paddingHorizontal: scaleWidth(12),
    paddingVertical: scaleHeight(10),
    backgroundColor: COLORS.CATSKILL,
  },
  long: { fontSize: scaleFont(13) },
  price: { ...TEXT.label, color: INK.quiet },
});
