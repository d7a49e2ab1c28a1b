/*
 * Draws one product as a pressable card and skips redrawing while its props are equal. The product
 * type and the privacy flag select one of three layouts: a crypto-asset that isn't private gets
 * its value, price change and line chart, a private product gets a "send" label, and any other
 * product gets only its symbol and amount. The favourite flag changes the colours and the width
 * available to the text and the chart. The card's height derives from the screen's height, and the
 * chart's height from the card's.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { compareShallow } from 'mobx';
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { getCardTextWidth, stripCard } from '@/components/card_strip/strip_card';
import { LineChart } from '@/components/charts/line_chart/line_chart';
import { Logo } from '@/components/list_items/base_row/logo';
import { PriceChange } from '@/components/list_items/price_change';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, SIZES, TEXT } from '@/config/theme';
import { ProductType } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { CAD } from '@/utils/amount_text';
import type { WalletCardData } from './get_wallets';

type Props = {
  data: WalletCardData;
  /** Prices of the last seven days. */
  chartData: readonly number[];
  /**
   * Receives the same data object that the card was drawn from, so one function can serve all
   * cards.
   */
  onPress: (wallet: WalletCardData) => void;
};

/**
 * Returning true makes memo skip the render. The fields of data are compared one by one, so a new
 * object with equal fields doesn't redraw the card. The prices and the handler are compared by
 * identity, so the parent must pass the same array and the same function while nothing has
 * changed.
 */
const arePropsEqual = (before: Props, after: Props) =>
  compareShallow(before.data, after.data) &&
  before.chartData === after.chartData &&
  before.onPress === after.onPress;

/** Card with the balance and the value of a product. Cards of favourites are dark and wider. */
export const Wallet = memo(function Wallet({ data, chartData, onPress }: Props) {
  const { symbol, icon, type, color, amount, fiatValue, percent, isPrivate } = data;
  const isDark = data.isFavorite;
  // Privacy is checked separately below, so a private crypto-asset shows the "send" label instead
  // of a value and a chart.
  const isAsset = type === ProductType.CryptoCurrency;
  // The amounts and the chart share this width, which keeps them aligned inside both the normal
  // and the wider card.
  const room = getCardTextWidth(isDark);
  // The whole card is the only press target. The "send" label has no handler of its own, so
  // pressing it does the same as pressing the card.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={() => onPress(data)}
      style={[stripCard.card, styles.card, isDark && stripCard.dark]}
    >
      <View style={styles.top}>
        <Logo uri={icon} size={28} />
        <BaseText style={[styles.symbol, isDark && styles.light]}>{symbol}</BaseText>
      </View>
      <AmountText isBare of={data} room={room} style={[styles.amount, isDark && styles.light]}>
        {amount}
      </AmountText>
      {isAsset && !isPrivate ? (
        <>
          <AmountText of={CAD} room={room} style={[styles.value, isDark && styles.quiet]}>
            {fiatValue}
          </AmountText>
          <PriceChange percent={percent} isDark={isDark} arrowSize={6} />
          <View style={styles.foot}>
            <LineChart
              data={chartData}
              color={color}
              customMargin={2}
              style={{ width: room, height: CHART_HEIGHT }}
              withVerticalLabels={false}
            />
          </View>
        </>
      ) : null}
      {isPrivate ? (
        <View style={styles.foot}>
          <LinearGradient colors={[COLORS.CORNFLOWER_BLUE, COLORS.HAVELOCK_BLUE]} style={styles.send}>
            <BaseText textKey="common:send" style={styles.label} />
          </LinearGradient>
        </View>
      ) : null}
    </TouchableOpacity>
  );
}, arePropsEqual);

/**
 * On a screen 800 units high, the card is 224 high and its chart 67.2. The wallet panel uses the
 * same height for its empty notice, so the row doesn't jump when a search finds nothing.
 */
export const CARD_HEIGHT = SIZES.HEIGHT * 0.28;
const CHART_HEIGHT = CARD_HEIGHT * 0.3;

const styles = StyleSheet.create({
  card: { height: CARD_HEIGHT, gap: scaleHeight(5) },
  top: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8), marginBottom: scaleHeight(4) },
  symbol: { ...TEXT.row, fontFamily: FONTS.SEMI },
  light: { color: COLORS.WHITE },
  amount: { ...TEXT.row, fontFamily: FONTS.SEMI },
  value: { color: INK.quiet },
  quiet: { color: COLORS.MISCHKA },
  foot: { flex: 1, justifyContent: 'flex-end' },
  send: {
    alignItems: 'center',
    justifyContent: 'center',
    height: scaleHeight(40),
    borderRadius: scaleHeight(10),
  },
  label: { ...TEXT.label, fontFamily: FONTS.SEMI },
});
