import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { fixedText } from '@/components/charts/range_chart/readout_text';
import { AmountText } from '@/components/text/amount_text';
import { AnimatedText } from '@/components/text/animated_text';
import { BaseText } from '@/components/text/base_text';
import { PriceText } from '@/components/text/price_text';
import { INK, TEXT } from '@/config/theme';
import { type ProductConfig, ProductType } from '@/config/web_config';
import { scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { decimalOrZero } from '@/utils/decimal';
import { totalBalance, type WalletData, walletValue } from '../../wallet_figures';
import { Dimmed, FACT_ROOM, Fact, factStyle, HeaderCard } from '../header_card';
import { READOUT_ROOM, readoutStyle } from '../readout_style';

type Props = {
  walletData?: WalletData;
  product: ProductConfig;
  /** The person can stake it. */
  isStakingAsset: boolean;
  /** Of one unit, in CAD; absent while it isn't known. */
  lastTradePx?: string;
  priceDecimals: number;
  /** What the chart reads. */
  balanceShared: SharedValue<string>;
  opacity: SharedValue<number>;
};

/** What is owned of a product, and what is free of it. */
export const BalanceHeader = memo(function BalanceHeader(props: Props) {
  const { walletData, product, isStakingAsset, lastTradePx, priceDecimals, balanceShared, opacity } = props;
  if (!walletData) return null;
  const { available = 0, onHold = 0, staking = 0 } = walletData;
  const isAsset = product.type === ProductType.CryptoCurrency;
  const fact = { isBare: true, of: product, room: FACT_ROOM, style: factStyle };
  return (
    <HeaderCard
      icon={product.iconMobile}
      title={i18n.t('wallet:total_balance')}
      opacity={opacity}
      facts={
        <>
          <Fact name="wallet:available">
            <AmountText {...fact}>{available}</AmountText>
          </Fact>
          <Fact name="wallet:on_hold">
            <AmountText {...fact}>{onHold}</AmountText>
          </Fact>
          {isStakingAsset && decimalOrZero(staking).gt(0) ? (
            <Fact name="wallet:staking.staking">
              <AmountText {...fact}>{staking}</AmountText>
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
              {totalBalance(walletData)}
            </AmountText>
          </Dimmed>
          <View style={styles.value}>
            <BaseText textKey="wallet:value" style={styles.quiet} />
            <AnimatedText text={balanceShared} style={styles.readout} />
          </View>
        </>
      ) : (
        <AnimatedText
          text={balanceShared}
          style={readoutStyle(fixedText(Number(walletValue(walletData, product)), 2))}
        />
      )}
    </HeaderCard>
  );
});

const styles = StyleSheet.create({
  value: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(6) },
  quiet: { ...TEXT.detail, color: INK.quiet },
  readout: { ...factStyle, flex: 1, height: TEXT.detail.lineHeight },
});
