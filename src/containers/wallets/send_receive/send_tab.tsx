import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { amountProblem } from '@/components/amount_entry/amount_rules';
import { fittingSize } from '@/components/amount_entry/fitting_size';
import { BaseInput } from '@/components/inputs/base_input';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { priceInCad } from '@/services/trading/price_in_cad';
import { useStores } from '@/stores/context';
import { i18n, type TextKey } from '@/translations';
import { type BigNumber, decimalOrZero } from '@/utils/decimal';
import { AssetTitle } from './asset_title';
import { Destination } from './destination';
import { NetworkField } from './network_field';
import type { Sending } from './use_send';

type Props = {
  product: ProductConfig;
  sending: Sending;
  /** The amount is no longer part of the balance, and that is no problem. */
  isOut: boolean;
};

/** How much of an asset goes where, and what it costs. */
export const SendTab = observer(({ product, sending, isOut }: Props) => {
  const { marketStore, utilsStore } = useStores();
  const { symbol, iconMobile, productId, decimalPlaces } = product;
  const { form, network, networks, fee, available, limits } = sending;
  if (!network) return <BaseText textKey="wallet:withdraw_denied" style={styles.nothing} />;

  const price = priceInCad(productId, marketStore.marketsMobile, utilsStore.exchangeRates);
  const value = decimalOrZero(form.amount).times(decimalOrZero(price));
  const digits = fittingSize(form.amount, decimalPlaces > 4 ? 35 : 62);
  return (
    <>
      <AssetTitle title="wallet:send_receive.send" product={product} />
      <BaseInput
        accessibilityLabel={i18n.t('spoken:amount_to_send', { symbol })}
        placeholder="common:zero"
        keyboardType="numeric"
        addCommasToValue
        autoComplete="off"
        value={form.amount}
        onChangeText={sending.typeAmount}
        errorMessage={isOut ? '' : amountProblem(form.amount, limits)}
        errorMessageStyle={styles.problem}
        style={[styles.amount, digits]}
        placeholderStyle={digits}
        wrapperStyle={styles.amountField}
      />
      <Destination symbol={symbol} network={network} form={form} edit={sending.edit} />
      <NetworkField product={product} network={network} networks={networks} choose={sending.chooseNetwork} />
      <NumberText decimalScale={value.isZero() ? 0 : 2} prefix="~$" suffix=" CAD" style={styles.estimate}>
        {value}
      </NumberText>
      <Sum label="send_receive:transaction_fee" product={product} amount={fee.amount} />
      <Sum label="simple_trading:available_balance" product={product} amount={available} icon={iconMobile} />
    </>
  );
});

type SumProps = {
  label: TextKey;
  product: Pick<ProductConfig, 'symbol' | 'decimalPlaces'>;
  /** A dash while it isn't known. */
  amount?: BigNumber.Value;
  icon?: string;
};

const Sum = ({ label, product: { symbol, decimalPlaces }, amount, icon }: SumProps) => (
  <View accessible style={styles.sum}>
    <BaseText capitalize textKey={label} style={styles.label} />
    <View style={styles.figures}>
      <Logo uri={icon} size={20} />
      {amount === undefined ? (
        <BaseText textKey="common:none" style={TEXT.row} />
      ) : (
        <NumberText
          decimalScale={decimalPlaces}
          fixedDecimalScale={false}
          suffix={` ${symbol}`}
          style={styles.figure}
        >
          {decimalOrZero(amount).dp(decimalPlaces)}
        </NumberText>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  nothing: { ...TEXT.body, marginTop: scaleHeight(60), textAlign: 'center', color: INK.quiet },
  amountField: { minHeight: scaleHeight(104) }, // a problem comes and goes without moving what is below
  amount: {
    height: scaleHeight(80),
    borderBottomWidth: 0,
    textAlign: 'center',
    color: COLORS.HAITI,
    fontFamily: FONTS.SEMI,
  },
  problem: { textAlign: 'center' },
  estimate: { ...TEXT.row, marginTop: scaleHeight(20), textAlign: 'center', color: INK.quiet },
  sum: { alignItems: 'center', gap: scaleHeight(6), marginTop: scaleHeight(18) },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  figures: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  figure: { ...TEXT.row, fontFamily: FONTS.SEMI },
});
