/*
 * Lets the user type an amount of a product, and shows below it the estimated worth in CAD and the
 * available balance. The component keeps no amount of its own: typed text goes through
 * `typedAmount` to `onChange`, and the parent must pass the result back as `amount`. The error
 * message, the estimate and the size of the digits are all derived from that text on each render.
 * As an observer, it also renders again when the prices or exchange rates that it reads from the
 * stores change.
 */
import { observer } from 'mobx-react-lite';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { priceInCad } from '@/services/trading/price_in_cad';
import { useStores } from '@/stores/context';
import { type AnyText, i18n } from '@/translations';
import { decimalOrZero } from '@/utils/decimal';
import { BaseInput } from '../inputs/base_input';
import { Logo } from '../list_items/base_row/logo';
import { BaseText } from '../text/base_text';
import { NumberText } from '../text/number_text';
import { type AmountLimits, amountProblem, typedAmount } from './amount_rules';
import { fittingSize } from './fitting_size';

type Props = PropsWithChildren<{
  product: Pick<ProductConfig, 'productId' | 'symbol' | 'iconMobile'>;
  amount: string;
  /**
   * Receives the text after `typedAmount` has applied the limits, not the raw input.
   */
  onChange: (amount: string) => void;
  /**
   * `decimals` also sets how many decimal places of the balance are shown. If `available` is
   * undefined, a text takes the place of the balance, whereas a balance of 0 is shown as a number.
   */
  limits: AmountLimits;
  label?: AnyText;
  /**
   * Text directly before the estimate, which ends in " CAD". A caller that replaces it must
   * include the dollar sign if it is still wanted.
   */
  estimatePrefix?: string;
  autoFocus?: boolean;
}>;

/** How much of a product: the amount, what it is worth and what there is. */
export const AmountEntry = observer(function AmountEntry({
  product,
  amount,
  onChange,
  limits,
  label,
  estimatePrefix = '~$',
  autoFocus,
  children,
}: Props) {
  const { marketStore, utilsStore } = useStores();
  const { symbol, iconMobile, productId } = product;
  // The stores must be read here, during the render, because the observer only tracks what is read
  // while it renders.
  const price = priceInCad(productId, marketStore.marketsMobile, utilsStore.exchangeRates);
  // An amount of 0.5 at a price of 200 gives 100. A result of zero, whether from the amount or
  // from the price, is displayed without decimal places.
  const value = decimalOrZero(amount).times(decimalOrZero(price));
  // A product with 8 decimals passes 45 and one with 2 passes 62; exactly 4 still passes 62. The
  // result styles both the field and its placeholder, so that the two match in size.
  const digits = fittingSize(amount, limits.decimals > 4 ? 45 : 62);
  return (
    <View style={styles.entry}>
      {label ? <BaseText capitalize textKey={label} style={styles.label} /> : null}
      <BaseInput
        accessibilityLabel={i18n.t('spoken:amount_to_send', { symbol })}
        placeholder="common:zero"
        keyboardType="numeric"
        addCommasToValue
        autoComplete="off"
        autoFocus={autoFocus}
        value={amount}
        onChangeText={(text) => onChange(typedAmount(text, limits))}
        errorMessage={amountProblem(amount, limits)}
        errorMessageStyle={styles.problem}
        style={[styles.field, digits]}
        placeholderStyle={digits}
        wrapperStyle={styles.wrapper}
      />
      <NumberText
        decimalScale={value.isZero() ? 0 : 2}
        prefix={estimatePrefix}
        suffix=" CAD"
        style={styles.estimate}
      >
        {value}
      </NumberText>
      <View accessible style={styles.balance}>
        <BaseText capitalize textKey="simple_trading:available_balance" style={styles.label} />
        <View style={styles.available}>
          <Logo uri={iconMobile} size={20} />
          {limits.available === undefined ? (
            <BaseText textKey="common:none" style={TEXT.row} />
          ) : (
            <NumberText
              decimalScale={limits.decimals}
              fixedDecimalScale={false}
              suffix={` ${symbol}`}
              style={styles.funds}
            >
              {decimalOrZero(limits.available).dp(limits.decimals)}
            </NumberText>
          )}
        </View>
      </View>
      {children}
    </View>
  );
});

/**
 * Before scaling, the wrapper's 112 leaves 32 beyond the field's height of 80, which is the room
 * for the error message.
 */
const styles = StyleSheet.create({
  entry: { alignItems: 'center', paddingVertical: scaleHeight(24) },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  wrapper: { minHeight: scaleHeight(112) }, // a problem comes and goes without moving what is below
  field: {
    height: scaleHeight(80),
    borderBottomWidth: 0,
    textAlign: 'center',
    color: COLORS.HAITI,
    fontFamily: FONTS.SEMI,
  },
  problem: { textAlign: 'center', color: INK.fall },
  estimate: { ...TEXT.row, color: INK.quiet },
  balance: { alignItems: 'center', gap: scaleHeight(8), marginVertical: scaleHeight(28) },
  available: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  funds: { ...TEXT.row, fontFamily: FONTS.SEMI },
});
