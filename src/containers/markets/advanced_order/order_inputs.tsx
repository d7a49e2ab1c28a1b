import { StyleSheet, View } from 'react-native';
import { scaleHeight } from '@/platform/scale';
import { getInstrumentDecimals, getTotalDecimals, toFixed } from '@/services/trading/decimals';
import { OrderType } from '@/services/trading/order_vocabulary';
import { i18n, phrase } from '@/translations';
import { decimalOrZero } from '@/utils/decimal';
import { AmountField } from '../order_parts/amount_field';
import { getSecondFieldLabel, getThirdFieldLabel } from './order_fields';
import type { TypedOrder } from './use_typed_order';

type Props = Pick<TypedOrder, 'state' | 'market' | 'edit'>;

/** Fields for the amounts that the chosen order type requires. */
export function OrderInputs({ state, market, edit }: Props) {
  const { chosenOrderType, orderSize, secondField, thirdField } = state;
  const { minimumQuantity, product1Symbol, product2Symbol } = market.instrument;
  const { quantityDecimals, priceDecimals } = getInstrumentDecimals(market.instrument) ?? {};
  const isBelowMinimum = decimalOrZero(orderSize).lt(minimumQuantity);
  const second = getSecondFieldLabel(chosenOrderType);
  const third = getThirdFieldLabel(chosenOrderType);
  // The meaning of the form's second and third field depends on the order type. For a market order, the second field
  // holds the total. For a reserve order, the third field holds the displayed quantity.
  const isMarket = chosenOrderType === OrderType.Market;
  const isReserve = chosenOrderType === OrderType.ReserveOrder;
  return (
    <View style={styles.fields}>
      <AmountField
        label="advanced_trading:exchange_modal.order_size"
        symbol={product1Symbol}
        value={orderSize}
        decimals={quantityDecimals}
        onChange={(text) => edit({ orderSize: text })}
        hasHint
        hint={
          isBelowMinimum
            ? phrase(i18n.t('simple_trading:minimum', { amount: toFixed(minimumQuantity) }))
            : undefined
        }
      />
      {second ? (
        <AmountField
          label={second}
          symbol={product2Symbol}
          value={secondField}
          decimals={isMarket ? getTotalDecimals(market.instrument) : priceDecimals}
          onChange={(text) => edit({ secondField: text })}
        />
      ) : null}
      {third ? (
        <AmountField
          label={third}
          symbol={isReserve ? product1Symbol : product2Symbol}
          value={thirdField}
          decimals={isReserve ? quantityDecimals : priceDecimals}
          onChange={(text) => edit({ thirdField: text })}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: scaleHeight(26), marginTop: scaleHeight(10) } });
