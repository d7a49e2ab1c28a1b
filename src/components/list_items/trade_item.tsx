/*
 * Shows one trade as an activity row and opens a sheet with its details. The instrument is looked
 * up first, because its symbols and its first product decide how the title, quantity and price
 * read. The formatted price, type and date are computed once and used in both the row and the
 * sheet, so the two agree.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DATE_FORMATS } from '@/config/date_formats';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { OmsService } from '@/services/oms_service';
import { priceText } from '@/services/trading/decimals';
import type { EngineTrade, OrderSideStr } from '@/services/trading/engine_order';
import { orderTypeName } from '@/services/trading/order_options';
import { i18n } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { TransactionIcon } from '@/utils/transaction_vocabulary';
import { TradeInfoModal } from '../modals/activity_info/trade_info_modal';
import { BaseText } from '../text/base_text';
import { ActivityRow } from './activity_row/activity_row';
import { MoneyMark } from './activity_row/money_mark';
import { timeText } from './base_row/time_text';

type Props = Pick<
  EngineTrade,
  'InstrumentId' | 'OrderType' | 'Quantity' | 'Price' | 'Side' | 'TradeTimeMS' | 'Fee' | 'FeeProductId'
> & { isLast?: boolean };

/**
 * The elements are created once and shared by all rows. A side without an entry yields undefined,
 * and its row then gets no icon.
 */
const MARKS: Partial<Record<OrderSideStr, ReactNode>> = {
  Buy: <MoneyMark color={COLORS.TRADEWIND} turn={-135} />,
  Sell: <MoneyMark color={COLORS.MANDY} icon={TransactionIcon.Made} turn={-135} />,
};

/** Row of a trade on the user's account. */
export const TradeItem = memo(function TradeItem(props: Props) {
  const { InstrumentId, OrderType, Quantity, Price, Side, TradeTimeMS, Fee, FeeProductId, isLast } = props;
  // The symbols of an instrument that is no longer traded are unknown, so they stay empty.
  const instrument = OmsService.getInstrument(InstrumentId);
  const { product1Symbol = '', product2Symbol = '' } = instrument ?? {};
  const price = priceText(Price, instrument);
  // Decides both the sign and the colour of the quantity, so the two cannot disagree.
  const isSold = Side === 'Sell';
  // A sale of 1250.5 becomes "-1,250.5", followed by the symbol if the product is known.
  const quantity = `${isSold ? '-' : '+'}${amountText(Quantity, OmsService.getProduct(instrument?.product1Id))}`;
  const type = orderTypeName(OrderType);
  const date = timeText(TradeTimeMS, DATE_FORMATS.TRADE_ITEM);
  // The title is empty if the first symbol is, which avoids a lone " / ". The sheet receives the
  // quantity as an unsigned number, not the signed text of the row.
  return (
    <ActivityRow
      icon={MARKS[Side]}
      title={product1Symbol && `${product1Symbol} / ${product2Symbol}`}
      subtitle={`${i18n.t('wallet:activity.type')}: ${type}\n${date}`}
      value={<BaseText style={[styles.quantity, isSold && styles.sold]}>{quantity}</BaseText>}
      note={`${price} ${product2Symbol}`}
      isLast={isLast}
      details={(sheet) => (
        <TradeInfoModal
          {...sheet}
          amount={Quantity}
          date={date}
          fee={Fee}
          feeProductId={FeeProductId}
          price={price}
          type={type}
        />
      )}
    />
  );
});

/**
 * The colour of a rise is the default. The sold style comes later in the style array and overrides
 * it.
 */
const styles = StyleSheet.create({
  quantity: {
    ...TEXT.label,
    textAlign: 'right',
    color: INK_ON_DARK.rise,
  },
  sold: { color: INK_ON_DARK.fall },
});
