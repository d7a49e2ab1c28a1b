import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS } from '@/config/theme';
import { scaleFont, scaleWidth } from '@/platform/scale';
import { MathService } from '@/services/math_service';
import { OrderSide } from '@/services/trading/market_vocabulary';
import { useStores } from '@/stores/context';
import { MathManager } from '@/utils/math_manager';
import type { useTrade } from './use_trade';

type Props = { pair: ReturnType<typeof useTrade>['pair']; side: OrderSide; balance: string };

/** What can be spent of the product that the order pays with; a dash until it is known. */
export const BalanceLine = observer(({ pair, side, balance }: Props) => {
  const isKnown = useStores().userStore.accountPositions.length > 0;
  const { symbol, iconMobile } = side === OrderSide.Buy ? pair.quote : pair.asset;
  const decimals =
    side === OrderSide.Buy ? 2 : MathManager.formattingIncrement(pair.instrument?.quantityIncrement);
  const shown = isKnown ? MathService.toFormat(MathService.add(balance, 0, decimals)) : '-';
  const text = `${shown} ${symbol}`;
  return (
    <View accessible style={styles.line}>
      <BaseText capitalize textKey="simple_trading:your_balance" style={styles.label} />
      <View style={styles.amount}>
        <Logo uri={iconMobile} size={20} />
        <BaseText style={styles.value}>{text}</BaseText>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleWidth(8),
  },
  label: {
    color: COLORS.CADET_BLUE,
    fontFamily: FONTS.MEDIUM,
    fontSize: scaleFont(12),
    lineHeight: scaleFont(16),
  },
  amount: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  value: { fontFamily: FONTS.SEMI, fontSize: scaleFont(15), lineHeight: scaleFont(20) },
});
