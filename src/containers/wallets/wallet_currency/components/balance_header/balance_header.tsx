import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { fixedText } from '@/components/charts/range_chart/readout_text';
import { AnimatedText } from '@/components/text/animated_text';
import { BaseText } from '@/components/text/base_text';
import { INK, TEXT } from '@/config/theme';
import { type ProductConfig, ProductType } from '@/config/web_config';
import { scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { amountDigits } from '@/utils/amount_digits';
import { decimalOrZero } from '@/utils/decimal';
import { Figure } from '../../../wallets/figure';
import { totalBalance, type WalletData, walletValue } from '../../wallet_figures';
import { Dimmed, Fact, factStyle, HeaderCard } from '../header_card';
import { readoutStyle } from '../readout_style';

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
  const amount = amountDigits(product.symbol, product.decimalPlaces);
  const fact = { ...amount, cutLength: 9, style: factStyle };
  return (
    <HeaderCard
      icon={product.iconMobile}
      title={i18n.t('wallet:total_balance')}
      opacity={opacity}
      facts={
        <>
          <Fact name="wallet:available">
            <Figure value={available} {...fact} />
          </Fact>
          <Fact name="wallet:on_hold">
            <Figure value={onHold} {...fact} />
          </Fact>
          {isStakingAsset && decimalOrZero(staking).gt(0) ? (
            <Fact name="wallet:staking.staking">
              <Figure value={staking} {...fact} />
            </Fact>
          ) : null}
          {isAsset ? (
            <Fact name="wallet:price">
              <Figure
                value={lastTradePx}
                decimalScale={priceDecimals}
                prefix="$"
                cutLength={9}
                style={factStyle}
              />
            </Fact>
          ) : null}
        </>
      }
    >
      {isAsset ? (
        <>
          <Dimmed opacity={opacity}>
            <Figure
              value={totalBalance(walletData).toFixed()}
              {...amount}
              cutLength={8}
              style={TEXT.heading}
            />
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
