/*
 * Draws an order as a list row and, for an open order, wraps that row in a swipe that cancels it.
 * The order's fields arrive as separate props, are gathered back into one object, and go to the
 * helpers that turn them into texts. The instrument looked up from the order supplies the pair,
 * the logo and the units. Whether the order is open decides the time shown, the state icon, the
 * card style and the swipe wrapper.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, INK_ON_DARK, SIZES, TEXT } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { orderSideName, orderTypeName } from '@/services/trading/order_options';
import { keepOnOneLine } from '@/utils/keep_on_one_line';
import { BaseText } from '../../text/base_text';
import { BaseRow } from '../base_row/base_row';
import { Dotted } from '../base_row/dotted';
import { Logo } from '../base_row/logo';
import { CancelSwipe } from './cancel_swipe';
import { type ListedOrder, orderPrice, orderQuantity, orderTime } from './order_texts';
import { StateMark } from './state_mark';

/**
 * The order is spread over the props rather than passed as one object, so the shallow comparison
 * of memo sees its fields one by one. A fresh onCancelButtonPress function on each render of the
 * list would still redraw the row.
 */
type Props = ListedOrder & {
  /** The value "open" lets the user swipe the row to cancel the order. All other values are for closed orders. */
  type: string;
  /** True for the last row of a list, once all rows have been loaded. Adds space below this row. */
  isLast?: boolean;
  onCancelButtonPress?: (orderId: number) => void;
};

/** Row of an open or closed order. */
export const OrderItem = memo(function OrderItem({ type, isLast, onCancelButtonPress, ...order }: Props) {
  const isOpen = type === 'open';
  // May be undefined. The row then shows the "unlisted" text as its title, and the quantity and
  // price appear without a symbol.
  const instrument = OmsService.getInstrument(order.Instrument);
  // The side is lowercased because it follows the type within one phrase. An open order shows when
  // it was received, even if part of it has already traded.
  const kind = `${orderTypeName(order.OrderType)} ${orderSideName(order.Side).toLowerCase()} ${keepOnOneLine(orderTime(order, isOpen))}`;
  // The price is the first non-zero one of limit, average and stop. With Price 0 and AvgPrice
  // 101.5, the row shows 101.5.
  const card = (
    <BaseRow
      isDark
      icon={<Logo uri={OmsService.getProduct(instrument?.product1Id)?.iconMobile} />}
      title={
        <View style={styles.title}>
          {instrument ? (
            <Dotted left={instrument.product1Symbol} right={instrument.product2Symbol} style={styles.pair} />
          ) : (
            <BaseText textKey="advanced_trading:orders.unlisted" style={styles.pair} />
          )}
          {isOpen ? null : <StateMark state={order.OrderState} />}
        </View>
      }
      subtitle={<BaseText style={[styles.note, styles.kind]}>{kind}</BaseText>}
      value={orderQuantity(order, instrument)}
      note={orderPrice(order.Price || order.AvgPrice || order.StopPrice, instrument)}
      noteStyle={styles.note}
      style={isOpen ? styles.inSwipe : styles.card}
    />
  );
  // The outer view owns the space below the row, which is why both card styles set their own
  // bottom margin to 0. For the last row, 30 replaces 4 because the later style wins.
  return (
    <View style={[styles.place, isLast && styles.last]}>
      {isOpen ? (
        <CancelSwipe onCancel={() => onCancelButtonPress?.(order.OrderId)}>{card}</CancelSwipe>
      ) : (
        card
      )}
    </View>
  );
});

/**
 * The subtitle size is chosen once, when the module loads: a width of 375 gives 10 and a width of
 * 380 gives 12, both before scaling.
 */
const styles = StyleSheet.create({
  place: { marginBottom: scaleHeight(4) },
  last: { marginBottom: scaleHeight(30) },
  card: { marginBottom: 0, marginHorizontal: scaleWidth(16) },
  inSwipe: { marginBottom: 0, marginHorizontal: 0, borderRadius: 0 },
  title: { flexDirection: 'row', alignItems: 'center' },
  pair: {
    ...TEXT.row,
    color: COLORS.WHITE,
  },
  note: { color: INK_ON_DARK.quiet },
  kind: { fontSize: scaleFont(SIZES.WIDTH < 380 ? 10 : 12) },
});
