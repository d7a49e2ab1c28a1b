import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { BaseTopTabs } from '@/components/tabs/base_top_tabs';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { i18n } from '@/translations';
import { BigNumber } from '@/utils/decimal';

type Props = {
  chosen: OrderSide;
  choose: (side: OrderSide) => void;
  /** Prices shown on the tabs. Undefined until loaded. */
  prices?: Record<OrderSide.Buy | OrderSide.Sell, number>;
  decimals: number;
};

const SIDES = [OrderSide.Buy, OrderSide.Sell] as const;

/** Tabs for buying and selling, each with its price. */
export function SideTabs({ chosen, choose, prices, decimals }: Props) {
  const isBuy = chosen === OrderSide.Buy;
  const price = (side: (typeof SIDES)[number]) => (
    <BaseText key={side} style={[styles.price, side === chosen && (isBuy ? styles.buy : styles.sell)]}>
      {prices?.[side] ? new BigNumber(prices[side]).toFormat(decimals) : i18n.t('common:none')}
    </BaseText>
  );
  return (
    <Animated.View entering={FadeIn.duration(200)} exiting={FadeOut.duration(50)}>
      <BaseTopTabs
        tabs={['advanced_trading:exchange_modal.buy', 'advanced_trading:exchange_modal.sell']}
        activeTabIndex={chosen}
        setActiveTab={choose}
        tabContentElements={SIDES.map(price)}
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
