/*
 * Shows a product's balance in the header card, in one of two layouts. A crypto-asset gets its
 * total amount as the large number, with the wallet's value below it and the price among the
 * facts. Another product gets the value itself as the large number. The text of the value comes
 * from a shared value, which can change without a React render, so its font size is chosen at
 * render from the value at rest.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { fixedText } from '@/components/charts/range_chart/readout_text';
import { AmountText } from '@/components/text/amount_text';
import { AnimatedText } from '@/components/text/animated_text';
import { BaseText } from '@/components/text/base_text';
import { estimateWidth, fitText } from '@/components/text/fitting_text';
import { PriceText } from '@/components/text/price_text';
import { INK, TEXT } from '@/config/theme';
import { type ProductConfig, ProductType } from '@/config/web_config';
import { scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { decimalOrZero } from '@/utils/decimal';
import { getTotalBalance, getWalletValue, type WalletData } from '../../wallet_figures';
import { Dimmed, FACT_ROOM, Fact, factStyle, HeaderCard } from '../header_card';
import { getReadoutStyle, READOUT_ROOM } from '../readout_style';

type Props = {
  walletData?: WalletData;
  product: ProductConfig;
  /** True if the exchange offers staking for the product. */
  isStakingAsset: boolean;
  /** Price of one unit in CAD. Undefined if unknown. */
  lastTradePx?: string;
  priceDecimals: number;
  /** Formatted value of the wallet, or the past value at the finger's position on the chart. */
  balanceShared: SharedValue<string>;
  opacity: SharedValue<number>;
};

/** Header card with the total, available, held and staked balance of a product. */
export const BalanceHeader = memo(function BalanceHeader(props: Props) {
  const { walletData, product, isStakingAsset, lastTradePx, priceDecimals, balanceShared, opacity } = props;
  // Nothing is drawn until the wallet data exists. The component calls no hooks itself; one added
  // later must go above this return.
  if (!walletData) return null;
  // The defaults replace undefined but not null. `available` has no default and reaches AmountText
  // as it is.
  const { available, onHold = 0, staking = 0 } = walletData;
  // Used just to choose a text size that fits. The text on screen is `balanceShared`.
  const idleValue = fixedText(Number(getWalletValue(walletData, product)), 2);
  const isAsset = product.type === ProductType.CryptoCurrency;
  const factProps = { isBare: true, of: product, room: FACT_ROOM, style: factStyle };
  // The staking row needs both a product with staking and a staked amount above zero, while the
  // amount on hold is listed even if it is 0.
  return (
    <HeaderCard
      icon={product.iconMobile}
      title={i18n.t('wallet:total_balance')}
      opacity={opacity}
      facts={
        <>
          <Fact name="wallet:available">
            <AmountText {...factProps}>{available}</AmountText>
          </Fact>
          <Fact name="wallet:on_hold">
            <AmountText {...factProps}>{onHold}</AmountText>
          </Fact>
          {isStakingAsset && decimalOrZero(staking).gt(0) ? (
            <Fact name="wallet:staking.staking">
              <AmountText {...factProps}>{staking}</AmountText>
            </Fact>
          ) : null}
          {isAsset ? (
            <Fact name="wallet:price">
              <PriceText price={lastTradePx} decimals={priceDecimals} style={factStyle} />
            </Fact>
          ) : null}
        </>
      }
    >
      {isAsset ? (
        <>
          <Dimmed opacity={opacity}>
            <AmountText isBare of={product} room={READOUT_ROOM} style={TEXT.heading}>
              {getTotalBalance(walletData)}
            </AmountText>
          </Dimmed>
          <View style={styles.value}>
            <BaseText textKey="wallet:value" style={styles.quiet} />
            <AnimatedText
              text={balanceShared}
              style={[styles.readout, fitText(idleValue, VALUE_ROOM, TEXT.detail.fontSize).style]}
            />
          </View>
        </>
      ) : (
        <AnimatedText text={balanceShared} style={getReadoutStyle(idleValue)} />
      )}
    </HeaderCard>
  );
});

/**
 * Used in VALUE_ROOM and in the `value` style. Both need the same gap, or the estimated room no
 * longer matches the layout.
 */
const GAP = scaleWidth(6);
/** Width available for the value of a crypto-asset's balance, to the right of the word "Value". */
const VALUE_ROOM = READOUT_ROOM - estimateWidth(i18n.t('wallet:value'), TEXT.detail.fontSize) - GAP;

/**
 * `readout` takes the rest of the row next to the label. Its height is fixed to one line, so a
 * smaller font size doesn't move the layout.
 */
const styles = StyleSheet.create({
  value: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  quiet: { ...TEXT.detail, color: INK.quiet },
  readout: { ...factStyle, flex: 1, height: TEXT.detail.lineHeight },
});
