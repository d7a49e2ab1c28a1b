import { StyleSheet, View } from 'react-native';
import { Logo } from '@/components/list_items/base_row/logo';
import { AmountText } from '@/components/text/amount_text';
import { TEXT } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { OrderSide } from '@/services/trading/order_vocabulary';
import type { TypedOrder } from './use_typed_order';

type Props = Pick<TypedOrder, 'draft' | 'market'>;

/**
 * Shows the available balance of the product that the user pays with: money for a buy order, the asset for a sell
 * order.
 */
export function OrderBalance({ draft, market }: Props) {
  const { product1Id, product2Id } = market.instrument;
  const isBuy = draft.side === OrderSide.Buy;
  const product = OmsService.getProduct(isBuy ? product2Id : product1Id);
  return (
    <View accessible style={styles.line}>
      <Logo uri={product?.iconMobile} size={24} />
      <AmountText of={product} style={TEXT.row}>
        {isBuy ? market.balances?.quote : market.balances?.base}
      </AmountText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
});
