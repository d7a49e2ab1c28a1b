/*
 * Turns a trade from the engine into an activity row with a sheet of details. The symbols come
 * from the instrument, and the numbers are formatted with toFixed for the row only. The sheet
 * receives the raw quantity, price and fee, together with the same date text as the row. The order
 * type appears as the engine spells it.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DATE_FORMATS } from '@/config/date_formats';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { OmsService } from '@/services/oms_service';
import { toFixed } from '@/services/trading/decimals';
import type { EngineTrade, OrderSideStr } from '@/services/trading/engine_order';
import { i18n } from '@/translations';
import { TransactionIcon } from '@/utils/transaction_vocabulary';
import { TradeInfoModal } from '../../modals/activity_info/trade_info_modal';
import { BaseText } from '../../text/base_text';
import { ActivityRow } from '../activity_row/activity_row';
import { MoneyMark } from '../activity_row/money_mark';
import { timeText } from '../base_row/time_text';

type Props = Pick<
  EngineTrade,
  'InstrumentId' | 'OrderType' | 'Quantity' | 'Price' | 'Side' | 'TradeTimeMS' | 'Fee' | 'FeeProductId'
> & { isLast?: boolean };

/**
 * Built once at module level, so rendering a row creates no new icon elements. The type is
 * partial, so a lookup may find nothing and leave the icon undefined.
 */
const MARKS: Partial<Record<OrderSideStr, ReactNode>> = {
  Buy: <MoneyMark color={COLORS.TRADEWIND} turn={-135} />,
  Sell: <MoneyMark color={COLORS.MANDY} icon={TransactionIcon.Made} turn={-135} />,
};

/** A trade of the account. */
export const TradeItem = memo(function TradeItem(props: Props) {
  const { InstrumentId, OrderType, Quantity, Price, Side, TradeTimeMS, Fee, FeeProductId, isLast } = props;
  // of an instrument that is no longer traded nobody knows the symbols, and another's would be wrong
  const { product1Symbol = '', product2Symbol = '' } = OmsService.getInstrument(InstrumentId) ?? {};
  // Used twice: for the minus sign here and for the style of the quantity below.
  const isSold = Side === 'Sell';
  // The sign is added as text because the quantity itself is not negative for a sale. For an
  // unknown instrument the symbol is empty and only the number remains visible.
  const quantity = `${isSold ? '-' : '+'}${toFixed(Quantity)} ${product1Symbol}`;
  const date = timeText(TradeTimeMS, DATE_FORMATS.TRADE_ITEM);
  // An empty first symbol makes the whole title empty, so no separator is left standing alone.
  return (
    <ActivityRow
      icon={MARKS[Side]}
      title={product1Symbol && `${product1Symbol} / ${product2Symbol}`}
      subtitle={`${i18n.t('wallet:activity.type')}: ${OrderType}\n${date}`}
      value={<BaseText style={[styles.quantity, isSold && styles.sold]}>{quantity}</BaseText>}
      note={`${toFixed(Price)} ${product2Symbol}`}
      isLast={isLast}
      details={(sheet) => (
        <TradeInfoModal
          {...sheet}
          amount={Quantity}
          date={date}
          fee={Fee}
          feeProductId={FeeProductId}
          price={Price}
          type={OrderType}
        />
      )}
    />
  );
});

/**
 * The sold style holds only a colour and relies on being listed after the quantity style, whose
 * colour it replaces.
 */
const styles = StyleSheet.create({
  quantity: {
    ...TEXT.label,
    textAlign: 'right',
    color: INK_ON_DARK.rise,
  },
  sold: { color: INK_ON_DARK.fall },
});
