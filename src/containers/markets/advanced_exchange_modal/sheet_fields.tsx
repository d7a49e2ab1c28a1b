/*
 * Shows the inputs that fit the type of the order and turns each entry into an edit of that order.
 * The component keeps no state: it passes `edit` a function that receives the current order and
 * returns the next one. Size and total go through `withSize` and `withTotal`, which also receive
 * the newest market values, while the other fields replace a single property.
 */
import { StyleSheet, View } from 'react-native';
import { scaleHeight } from '@/platform/scale';
import { getInstrumentDecimals, toFixed } from '@/services/trading/decimals';
import { AMOUNT_LABELS, amountsOf } from '@/services/trading/order_amounts';
import { PEG_PRICE, TIME_IN_FORCE_ITEMS } from '@/services/trading/order_options';
import { OrderType } from '@/services/trading/order_vocabulary';
import { i18n, phrase } from '@/translations';
import { decimalOrZero } from '@/utils/decimal';
import { AmountField } from '../order_parts/amount_field';
import { OrderOption } from '../order_parts/order_option';
import { withSize, withTotal } from './sheet_order';
import type { AdvancedExchangeProps } from './sheet_props';
import type { useSheetOrder } from './use_sheet_order';

type Props = Pick<
  AdvancedExchangeProps,
  'abbreviation1' | 'abbreviation2' | 'minimumQuantity' | 'quantityIncrement' | 'priceIncrement'
> &
  Pick<ReturnType<typeof useSheetOrder>, 'order' | 'edit'>;

/**
 * Labels both the size and, for market orders, the total. The currency symbol tells the two fields
 * apart.
 */
const SIZE = 'advanced_trading:exchange_modal.order_size';
/**
 * The types that offer a time in force. A trailing stop limit order is also in the next list, so
 * it shows both options, and a market order shows neither.
 */
const WITH_TIME = [OrderType.Limit, OrderType.StopLimit, OrderType.TrailingStopLimit];
const WITH_PEG = [OrderType.TrailingStopMarket, OrderType.TrailingStopLimit];

/** What the chosen type asks for. */
export function SheetFields({ order, edit, ...market }: Props) {
  const { minimumQuantity, abbreviation1, abbreviation2 } = market;
  // If the decimals aren't known, both stay undefined and are passed to the fields like that,
  // without a fallback to 0.
  const { quantityDecimals, priceDecimals } = getInstrumentDecimals(market) ?? {};
  // Compared as decimals and strictly: with a minimum of 0.01, a size of 0.005 shows the hint and
  // 0.01 doesn't. The hint only informs; this component doesn't block the order.
  const isSmall = decimalOrZero(order.size).lt(minimumQuantity);
  const hint = phrase(i18n.t('simple_trading:minimum', { amount: toFixed(minimumQuantity) }));
  // Among the additional amounts, only `displayQuantity` is counted in the base currency and uses
  // the quantity decimals. The others are in the quote currency with the price decimals. A new
  // amount counted in the base currency would have to be added to both conditions.
  return (
    <View style={styles.fields}>
      <AmountField
        hasHint
        hint={isSmall ? hint : undefined}
        label={SIZE}
        symbol={abbreviation1}
        value={order.size}
        decimals={quantityDecimals}
        onChange={(text) => edit((now, newest) => withSize(now, text, newest))}
      />
      {order.type === OrderType.Market ? (
        <AmountField
          label={SIZE}
          symbol={abbreviation2}
          value={order.total}
          decimals={priceDecimals}
          onChange={(text) => edit((now, newest) => withTotal(now, text, newest))}
        />
      ) : null}
      {amountsOf(order.type).map((name) => (
        <AmountField
          key={name}
          label={AMOUNT_LABELS[name]}
          symbol={name === 'displayQuantity' ? abbreviation1 : abbreviation2}
          value={order[name]}
          decimals={name === 'displayQuantity' ? quantityDecimals : priceDecimals}
          onChange={(text) => edit((now) => ({ ...now, [name]: text }))}
        />
      ))}
      {WITH_PEG.includes(order.type) ? (
        <OrderOption
          title="advanced_trading:peg_price"
          options={PEG_PRICE}
          chosen={order.peg}
          choose={(peg) => edit((now) => ({ ...now, peg }))}
        />
      ) : null}
      {WITH_TIME.includes(order.type) ? (
        <OrderOption
          title="advanced_trading:exchange_modal.time_in_force.time_in_force"
          options={TIME_IN_FORCE_ITEMS}
          chosen={order.timeInForce}
          choose={(timeInForce) => edit((now) => ({ ...now, timeInForce }))}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: scaleHeight(26), marginTop: scaleHeight(10) } });
