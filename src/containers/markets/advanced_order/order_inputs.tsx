import { StyleSheet, View } from 'react-native';
import { scaleHeight } from '@/platform/scale';
import { amountsOf, getFieldDecimals } from '@/services/trading/order_amounts';
import type { DraftField } from '@/services/trading/order_draft';
import { minimumText } from '@/services/trading/order_entry';
import { decimalOrZero } from '@/utils/decimal';
import { AmountField } from '../order_parts/amount_field';
import { getSecondField, getSecondFieldLabel, getThirdFieldLabel } from './order_check';
import type { TypedOrder } from './use_typed_order';

type Props = Pick<TypedOrder, 'draft' | 'market' | 'enter'>;

/** Fields for the amounts that the chosen order type requires. */
export function OrderInputs({ draft, market, enter }: Props) {
  const { instrument } = market;
  const { minimumQuantity, product1Symbol, product2Symbol } = instrument;
  const isBelowMinimum = decimalOrZero(draft.size).lt(minimumQuantity);
  const getProps = (field: DraftField) => ({
    symbol: field === 'size' || field === 'displayQuantity' ? product1Symbol : product2Symbol,
    value: draft[field],
    decimals: getFieldDecimals(field, instrument),
    onChange: (text: string) => enter(field, text),
  });
  const [, third] = amountsOf(draft.type);
  return (
    <View style={styles.fields}>
      <AmountField
        {...getProps('size')}
        label="advanced_trading:exchange_modal.order_size"
        hasHint
        hint={isBelowMinimum ? minimumText(minimumQuantity) : undefined}
      />
      <AmountField {...getProps(getSecondField(draft.type))} label={getSecondFieldLabel(draft.type)} />
      {third ? <AmountField {...getProps(third)} label={getThirdFieldLabel(draft.type)} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: scaleHeight(26), marginTop: scaleHeight(10) } });
