/*
 * Lays out an optional label, the large input, the estimated value, the available balance and then
 * the caller's children, in one centred column. The component keeps no state: the text comes in as
 * `amount` and each edit goes out through `onChange`, so the caller holds the text. The error
 * message is worked out from `amount` and `limits` on each render, so it also follows a balance
 * that becomes known later.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { scaleHeight } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import { type AmountLimits, getAmountProblem } from './amount_rules';
import { CadEstimate } from './cad_estimate';
import { FigureInput } from './figure_input';
import { LabelledAmount } from './labelled_amount';

type Props = PropsWithChildren<{
  /**
   * `decimalPlaces` is not read here but goes to `LabelledAmount` as part of its unit. The input
   * takes its decimals from `limits.decimals` instead, and more than 4 of them lower the largest
   * font size from 62 to 45.
   */
  product: Pick<ProductConfig, 'productId' | 'symbol' | 'decimalPlaces' | 'iconMobile'>;
  amount: string;
  onChange: (amount: string) => void;
  limits: AmountLimits;
  label?: AnyText;
  /**
   * If undefined, `CadEstimate` uses its own default, "~$".
   */
  estimatePrefix?: string;
  autoFocus?: boolean;
}>;

/** Field for an amount of a product, with its estimated value and the available balance. */
export function AmountEntry({
  product,
  amount,
  onChange,
  limits,
  label,
  estimatePrefix,
  autoFocus,
  children,
}: Props) {
  const { symbol, iconMobile, productId } = product;
  return (
    <View style={styles.entry}>
      {label ? <BaseText capitalize textKey={label} style={styles.label} /> : null}
      <FigureInput
        accessibilityLabel={i18n.t('spoken:amount_to_send', { symbol })}
        size={limits.decimals > 4 ? 45 : 62}
        autoFocus={autoFocus}
        value={amount}
        decimals={limits.decimals}
        onChangeText={onChange}
        errorMessage={getAmountProblem(amount, limits)}
        errorMessageStyle={styles.problem}
        wrapperStyle={styles.wrapper}
      />
      <CadEstimate productId={productId} amount={amount} prefix={estimatePrefix} style={styles.estimate} />
      <LabelledAmount
        label="simple_trading:available_balance"
        of={product}
        icon={iconMobile}
        amount={limits.available}
        style={styles.balance}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { alignItems: 'center', paddingVertical: scaleHeight(8) },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  // Leaves space for an error message below the amount.
  wrapper: { minHeight: scaleHeight(112) },
  problem: { textAlign: 'center', color: INK.fall },
  estimate: { ...TEXT.row, color: INK.quiet },
  balance: { marginTop: scaleHeight(12), marginBottom: scaleHeight(20) },
});
