import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { BaseTopTabs } from '@/components/tabs/base_top_tabs';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { MathService } from '@/services/math_service';
import { OrderSide } from '@/services/trading/market_vocabulary';
import { PegPriceType } from '@/services/trading/order_vocabulary';
import { pegPrice } from '../order_forms/order_entry';
import type { useAdvancedOrder } from './use_advanced_order';

type Props = Pick<ReturnType<typeof useAdvancedOrder>, 'state' | 'market' | 'edit'>;

/** Buying at the best ask, or selling at the best bid. */
export function SideTabs({ state: { tradeSide }, market, edit }: Props) {
  const { priceDecimals } = market.instrument;
  const isBuy = tradeSide === OrderSide.Buy;
  const price = (side: OrderSide) => {
    const best = pegPrice(side === OrderSide.Buy ? PegPriceType.Ask : PegPriceType.Bid, market.levels, 0);
    const isLit = side === tradeSide;
    return (
      <BaseText key={side} style={[styles.price, isLit && (isBuy ? styles.buy : styles.sell)]}>
        {MathService.toFormat(best, priceDecimals, priceDecimals)}
      </BaseText>
    );
  };
  return (
    <Animated.View entering={FadeIn.duration(200)} exiting={FadeOut.duration(50)}>
      <BaseTopTabs
        tabs={['advanced_trading:exchange_modal.buy', 'advanced_trading:exchange_modal.sell']}
        activeTabIndex={tradeSide}
        setActiveTab={(side) => edit({ tradeSide: side })}
        tabContentElements={[price(OrderSide.Buy), price(OrderSide.Sell)]}
        tabStyle={styles.tab}
        tabLineStyle={{ backgroundColor: isBuy ? COLORS.TRADEWIND : COLORS.MANDY }}
        tabsWrapperStyle={styles.tabs}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tabs: { marginHorizontal: -scaleWidth(20) },
  tab: { width: (SIZES.WIDTH - scaleWidth(40)) / 2, height: scaleHeight(64) },
  price: {
    ...TEXT.detail,
    marginTop: scaleHeight(4),
    paddingHorizontal: scaleWidth(8),
    paddingVertical: scaleHeight(2),
    borderRadius: scaleHeight(4),
    overflow: 'hidden',
    fontVariant: ['tabular-nums'],
    color: INK.quiet,
  },
  buy: { color: INK.rise, backgroundColor: COLORS.TRADEWIND_01 },
  sell: { color: INK.fall, backgroundColor: COLORS.MANDY_01 },
});
