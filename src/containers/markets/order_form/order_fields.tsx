import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { getFieldDecimals } from '@/services/trading/order_amounts';
import type { DraftField } from '@/services/trading/order_draft';
import { minimumText } from '@/services/trading/order_entry';
import { PEG_PRICE, TIME_IN_FORCE_ITEMS } from '@/services/trading/order_options';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { i18n, phrase, type TextKey } from '@/translations';
import { decimalOrZero } from '@/utils/decimal';
import { PercentageBar } from '../order_parts/percentage_bar';
import { formKind } from './form_kinds';
import { OrderFormDropdown } from './order_dropdowns';
import { OrderField } from './order_field';
import type { useOrderForm } from './use_order_form';

const LABELS: Record<DraftField, TextKey> = {
  size: 'advanced_trading:order_form.size',
  total: 'advanced_trading:order_form.total',
  limitPrice: 'advanced_trading:order_form.limit_price',
  stopPrice: 'advanced_trading:order_form.stop_price',
  trailingAmount: 'advanced_trading:order_form.trailing_amount',
  limitOffset: 'advanced_trading:order_form.limit_offset',
  displayQuantity: 'advanced_trading:order_form.display_quantity',
};

/** Input fields and dropdowns for one order type. */
export const OrderFields = observer(function OrderFields({
  form,
}: {
  form: ReturnType<typeof useOrderForm>;
}) {
  const { draft, edit, getMarket } = form;
  const { type, side } = draft;
  const { instrument } = getMarket();
  const { fields, choices, shares } = formKind(type);
  const isMarket = type === OrderType.Market;

  const label = (field: DraftField) => {
    const isAsset = field === 'size' || field === 'displayQuantity';
    const symbol = isAsset ? instrument.product1Symbol : instrument.product2Symbol;
    const key = isMarket && field === 'total' ? 'advanced_trading:order_form.value' : LABELS[field];
    return phrase(i18n.t(key, { symbol }));
  };
  const chooseShare = useCallback((share: number) => edit({ share }), [edit]);
  const choosePeg = useCallback((peg: number) => edit({ peg }), [edit]);
  const chooseTime = useCallback((timeInForce: number) => edit({ timeInForce }), [edit]);
  const bar = shares?.includes(side) ? (
    <PercentageBar
      isDark
      activePercentage={isMarket ? undefined : draft.share}
      onPercentPress={chooseShare}
      orderSide={side}
    />
  ) : null;
  // In a limit order to buy, the percentage sets the total, so the percentage buttons are below the total.
  const isBarLast = type === OrderType.Limit && side === OrderSide.Buy;
  const isBelowMinimum = decimalOrZero(draft.size).lt(instrument.minimumQuantity);

  return (
    <>
      <OrderField
        field="size"
        edit={edit}
        hasSteps
        placeholder={label('size')}
        value={draft.size}
        decimals={getFieldDecimals('size', instrument)}
        hint={isBelowMinimum ? minimumText(instrument.minimumQuantity) : undefined}
      />
      {isBarLast ? null : bar}
      {fields.map((field) => (
        <OrderField
          key={field}
          field={field}
          edit={edit}
          hasSteps={isMarket}
          placeholder={label(field)}
          value={draft[field]}
          decimals={getFieldDecimals(field, instrument)}
          highlighted={!isMarket && field === 'total' && draft.total !== '' && draft.follower !== 'total'}
        />
      ))}
      {isBarLast ? bar : null}
      {choices?.includes('peg') ? (
        <OrderFormDropdown
          data={PEG_PRICE}
          active={draft.peg}
          onChange={choosePeg}
          titleChooser="advanced_trading:peg_price"
        />
      ) : null}
      {choices?.includes('timeInForce') ? (
        <OrderFormDropdown
          data={TIME_IN_FORCE_ITEMS}
          active={draft.timeInForce}
          onChange={chooseTime}
          titleChooser="advanced_trading:exchange_modal.time_in_force.time_in_force"
        />
      ) : null}
    </>
  );
});
