/*
 * Picks the one product whose balance matters for the current order side and lays out its label,
 * logo and amount in a row. The component holds no state: pair, side and balance come in as props,
 * so it changes only when its parent renders again. The row is one accessible element, so a screen
 * reader treats label and amount as a unit.
 */
import { StyleSheet, View } from 'react-native';
import { Logo } from '@/components/list_items/base_row/logo';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import { OrderSide } from '@/services/trading/order_vocabulary';
import type { BigNumber } from '@/utils/decimal';
import type { useTrade } from './use_trade';

/**
 * The pair's type is derived from the hook's return value, so a change there is checked here at
 * compile time.
 */
type Props = { pair: ReturnType<typeof useTrade>['pair']; side: OrderSide; balance?: BigNumber };

/** Shows the available balance of the product that the user pays with, or a dash until the balance has loaded. */
export const BalanceLine = ({ pair, side, balance }: Props) => {
  // With BTC traded against CAD, a buy shows the CAD balance and a sale shows the BTC balance.
  const product = side === OrderSide.Buy ? pair.quote : pair.asset;
  return (
    <View accessible style={styles.line}>
      <BaseText capitalize textKey="simple_trading:your_balance" style={styles.label} />
      <View style={styles.amount}>
        <Logo uri={product.iconMobile} size={20} />
        <AmountText of={product} style={styles.value}>
          {balance}
        </AmountText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleWidth(8),
  },
  label: {
    ...TEXT.caption,
    fontFamily: FONTS.MEDIUM,
    color: INK.quiet,
  },
  amount: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  value: { ...TEXT.body, fontFamily: FONTS.SEMI },
});
