import { StyleSheet } from 'react-native';
import { EmptyNotice } from '@/components/empty_notice';
import { INK, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { scaleHeight } from '@/platform/scale';
import { CadEstimate } from '@/shared/money/amount_entry/cad_estimate';
import { FigureInput } from '@/shared/money/amount_entry/figure_input';
import { LabelledAmount } from '@/shared/money/amount_entry/labelled_amount';
import { i18n } from '@/translations';
import { AssetTitle } from './asset_title';
import { Destination } from './destination';
import { NetworkField } from './network_field';
import type { Sending } from './use_send';

type Props = {
  product: ProductConfig;
  sending: Sending;
  /**
   * True after the withdrawal has been submitted. Hides errors about the amount, because the engine may already have
   * deducted the amount from the balance.
   */
  isSubmitted: boolean;
};

/** Tab with the form for a withdrawal: amount, destination, network and fee. */
export function SendTab({ product, sending, isSubmitted }: Props) {
  const { symbol, iconMobile, productId, decimalPlaces } = product;
  const { form, network, networks, fee, available, problem } = sending;
  if (!network) return <EmptyNotice textKey="wallet:withdraw_denied" />;

  const inAsset = { of: product, style: styles.sum };
  return (
    <>
      <AssetTitle title="wallet:send_receive.send" product={product} />
      <FigureInput
        accessibilityLabel={i18n.t('spoken:amount_to_send', { symbol })}
        size={decimalPlaces > 4 ? 35 : 62}
        value={form.amount}
        decimals={decimalPlaces}
        onChangeText={sending.setAmount}
        errorMessage={isSubmitted ? '' : problem}
        errorMessageStyle={styles.problem}
        wrapperStyle={styles.amountField}
      />
      <Destination symbol={symbol} network={network} form={form} edit={sending.edit} />
      <NetworkField product={product} network={network} networks={networks} choose={sending.chooseNetwork} />
      <CadEstimate productId={productId} amount={form.amount} style={styles.estimate} />
      <LabelledAmount label="send_receive:transaction_fee" amount={fee.amount} {...inAsset} />
      <LabelledAmount
        label="simple_trading:available_balance"
        amount={available}
        icon={iconMobile}
        {...inAsset}
      />
    </>
  );
}

const styles = StyleSheet.create({
  amountField: { minHeight: scaleHeight(104) }, // reserves space for an error, so that nothing moves when it appears
  problem: { textAlign: 'center' },
  estimate: { ...TEXT.row, marginTop: scaleHeight(20), textAlign: 'center', color: INK.quiet },
  sum: { marginTop: scaleHeight(18) },
});
