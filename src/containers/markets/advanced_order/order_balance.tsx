import { StyleSheet, View } from 'react-native';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import { MathService } from '@/services/math_service';
import { OmsService } from '@/services/oms_service';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { i18n } from '@/translations';
import { withCents } from '@/utils/amount_digits';
import type { TypedOrder } from './use_typed_order';

type Props = Pick<TypedOrder, 'state' | 'market'>;

/** What there is of the product that the order spends. */
export function OrderBalance({ state, market }: Props) {
  const { product1Id, product2Id, product1Symbol, product2Symbol, quantityDecimals, priceDecimals } =
    market.instrument;
  const isBuy = state.tradeSide === OrderSide.Buy;
  const balance = isBuy ? market.balances?.quote : market.balances?.base;
  const amount = balance
    ? MathService.toFormat(balance, isBuy ? priceDecimals : quantityDecimals)
    : i18n.t('common:none');
  const symbol = isBuy ? product2Symbol : product1Symbol;
  const text = `${withCents(amount, symbol)} ${symbol}`;
  return (
    <View accessible style={styles.line}>
      <Logo uri={OmsService.getProduct(isBuy ? product2Id : product1Id)?.iconMobile} size={24} />
      <BaseText style={styles.amount}>{text}</BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  amount: { ...TEXT.row, fontVariant: ['tabular-nums'] },
});
