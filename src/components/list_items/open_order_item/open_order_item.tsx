/*
 * Draws an order that is still open, with its pair, type, side, time, quantity and price. The
 * instrument is looked up first, because the pair, the icon and both number formats depend on it.
 * A press doesn't act on the order itself: it puts two choices into the shared `utilsStore`, and
 * the chosen entry then calls back to edit or cancel.
 */
import { fromWire, OpenOrder } from 'engine_model';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, FONTS, SIZES } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { OrderTypeStr } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { Icons } from '../../icons/icons';
import { BaseText } from '../../text/base_text';
import { BaseRow } from '../base_row/base_row';
import { Dotted } from '../base_row/dotted';
import { Logo } from '../base_row/logo';
import { timeText } from '../base_row/time_text';
import { type EngineOrder, orderPrice, orderQuantity } from '../order_item/order_texts';

type Props = {
  /**
   * The order as the engine sends it. It is turned into an `OpenOrder` only for editing.
   */
  order: EngineOrder;
  onCancelButtonPress: (orderId: number) => void;
  editOrder: (order: OpenOrder) => void;
  isLast?: boolean;
};

/**
 * Typed as plain strings so that `includes` accepts whatever order type the engine sends. Types
 * outside the list can still be cancelled.
 */
const EDITABLE: string[] = [OrderTypeStr.Limit, OrderTypeStr.StopMarket];

/** A working order; a press asks what to do with it. */
export const OpenOrderItem = memo(function OpenOrderItem(props: Props) {
  const { order, onCancelButtonPress, editOrder, isLast } = props;
  // Has to stay above the early return, because React requires the same hooks to run on each
  // render.
  const { setChooserData } = useStores().utilsStore;
  // `InstrumentId` is used only if `Instrument` is null or undefined.
  const instrument = OmsService.getInstrument(order.Instrument ?? order.InstrumentId);
  if (!instrument) return null; // it could be neither named nor priced

  // Builds the choices at the time of the press, from the order and callbacks of the latest
  // render.
  const ask = () =>
    setChooserData({
      data: [
        {
          title: 'advanced_trading:orders.edit_order',
          iconName: 'edit',
          iconType: 'feather',
          disabled: !EDITABLE.includes(order.OrderType),
          // The conversion waits until the user picks this entry, so drawing a list of orders
          // doesn't pay for it.
          onPress: () => editOrder(fromWire(OpenOrder, order)),
        },
        {
          title: 'advanced_trading:orders.cancel_order',
          iconName: 'trash-2',
          iconType: 'feather',
          color: COLORS.FROLY,
          // Cancelling needs only the id, so the order isn't converted here.
          onPress: () => onCancelButtonPress(order.OrderId),
        },
      ],
    });
  // A market order shows its last trade price and falls back to `Price` if that is missing or 0.
  // With a last trade at 101 and a `Price` of 100, a market order shows 101 but a limit order
  // shows 100.
  const price = order.OrderType === OrderTypeStr.Market ? order.LastTradePrice || order.Price : order.Price;
  // A side other than "Buy" gets the colour of a sale.
  return (
    <BaseRow
      isDark
      onPress={ask}
      icon={<Logo uri={OmsService.getProduct(instrument.product1Id)?.iconMobile} />}
      title={
        <Dotted left={instrument.product1Symbol} right={instrument.product2Symbol} style={styles.pair} />
      }
      subtitle={
        <>
          <BaseText style={styles.kind}>{order.OrderType}</BaseText>
          <View style={styles.line}>
            <BaseText style={[styles.kind, order.Side === 'Buy' ? styles.buy : styles.sell]}>
              {order.Side}
            </BaseText>
            <BaseText style={styles.kind}>{timeText(order.ReceiveTime)}</BaseText>
          </View>
        </>
      }
      value={orderQuantity(order, instrument)}
      note={orderPrice(price, instrument)}
      style={[styles.row, isLast && styles.last]}
    >
      <View style={styles.more}>
        <Icons type="simple" name="options-vertical" size={14} color={COLORS.WHITE} />
      </View>
    </BaseRow>
  );
});

/**
 * The smaller font for screens narrower than 380 is chosen once, when the styles are created.
 * `last` adds space below the final row.
 */
const styles = StyleSheet.create({
  row: { gap: scaleWidth(7), marginHorizontal: scaleWidth(16) },
  last: { marginBottom: scaleHeight(30) },
  pair: {
    color: COLORS.WHITE,
    fontFamily: FONTS.MEDIUM,
    fontSize: scaleFont(16),
    lineHeight: scaleFont(18),
  },
  kind: {
    color: COLORS.AMETHYST_SMOKE,
    fontSize: scaleFont(SIZES.WIDTH < 380 ? 11 : 13),
    lineHeight: scaleFont(16),
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scaleWidth(6) },
  buy: { color: COLORS.DOWNY },
  sell: { color: COLORS.MANDY },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(24),
    height: scaleHeight(24),
    borderRadius: scaleHeight(6),
    backgroundColor: COLORS.RHINO_LIGHT_05,
  },
});
