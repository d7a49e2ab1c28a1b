import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { amountText } from '@/utils/amount_text';
import { BigNumber } from '@/utils/decimal';
import { BaseRow } from './base_row/base_row';
import { Dotted } from './base_row/dotted';
import { Logo } from './base_row/logo';
import { matchesSearch } from './base_row/search_match';

type Props = {
  ProductId: number;
  Amount: number;
  /** Part of the amount that is on hold and can't be spent. */
  Hold: number;
  /** Search text. The row is hidden if the asset doesn't match it. */
  query: string;
  onPress: (productId: number) => void;
};

/** Row with the available balance of an asset. Renders an empty view if the asset doesn't match the search text. */
export const AssetItem = memo(function AssetItem({ ProductId, Amount, Hold, query, onPress }: Props) {
  const product = OmsService.getProduct(ProductId);
  if (!product || !matchesSearch(query, [product.fullName, product.symbol])) return <View />;

  const { symbol, fullName, iconMobile } = product;
  const available = new BigNumber(Amount).minus(Hold);
  return (
    <BaseRow
      activeOpacity={0.8}
      onPress={() => onPress(ProductId)}
      icon={<Logo uri={iconMobile} />}
      title={
        <Dotted
          wraps
          left={symbol}
          right={amountText(available, product, { isBare: true })}
          style={[styles.title, symbol.length > 15 && styles.long]}
        />
      }
      subtitle={fullName}
      noteStyle={styles.name}
      style={styles.row}
    />
  );
});

const styles = StyleSheet.create({
  row: {
    minHeight: scaleHeight(60),
    marginBottom: scaleHeight(8),
    paddingHorizontal: scaleWidth(12),
    paddingVertical: scaleHeight(10),
    backgroundColor: COLORS.CATSKILL,
  },
  title: TEXT.row,
  long: { fontSize: scaleFont(13) },
  name: { color: INK.quiet },
});
