import { OpenOrder, transformResponse } from 'engine_model';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/icons/icons';
import { BaseRow } from '@/components/list_items/base_row/base_row';
import { Dotted } from '@/components/list_items/base_row/dotted';
import { Logo } from '@/components/list_items/base_row/logo';
import { timeText } from '@/components/list_items/base_row/time_text';
import { type ListedOrder, orderPrice, orderQuantity } from '@/components/list_items/order_item/order_texts';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK_ON_DARK, SIZES, TEXT } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import type { OrderTypeStr } from '@/services/trading/engine_order';
import { orderSideName, orderTypeName } from '@/services/trading/order_options';
import { useStores } from '@/stores/context';

type Props = {
  order: ListedOrder;
  onCancelButtonPress: (orderId: number) => void;
  editOrder: (order: OpenOrder) => void;
  isLast?: boolean;
};

const EDITABLE: OrderTypeStr[] = ['Limit', 'StopMarket'];

/** Row of an open order. A press opens a menu to edit or cancel the order. */
export const OpenOrderItem = memo(function OpenOrderItem(props: Props) {
  const { order, onCancelButtonPress, editOrder, isLast } = props;
  const { setChooserData } = useStores().utilsStore;
  /**
   * Configuration of the order's market. Undefined if the market isn't configured. The order can then still be
   * cancelled.
   */
  const instrument = OmsService.getInstrument(order.Instrument);

  const openMenu = () =>
    setChooserData({
      data: [
        {
          title: 'advanced_trading:orders.edit_order',
          iconName: 'edit',
          iconType: 'feather',
          disabled: !instrument || order.Quantity === undefined || !EDITABLE.includes(order.OrderType),
          onPress: () => editOrder(transformResponse(OpenOrder, order)),
        },
        {
          title: 'advanced_trading:orders.cancel_order',
          iconName: 'trash-2',
          iconType: 'feather',
          color: COLORS.FROLY,
          onPress: () => onCancelButtonPress(order.OrderId),
        },
      ],
    });
  const price = (order.OrderType === 'Market' && order.LastTradePrice) || order.Price || order.StopPrice;
  return (
    <BaseRow
      isDark
      onPress={openMenu}
      icon={<Logo uri={OmsService.getProduct(instrument?.product1Id)?.iconMobile} />}
      title={
        instrument ? (
          <Dotted left={instrument.product1Symbol} right={instrument.product2Symbol} style={styles.pair} />
        ) : (
          <BaseText textKey="advanced_trading:orders.unlisted" style={styles.pair} />
        )
      }
      subtitle={
        <>
          <BaseText style={styles.kind}>{orderTypeName(order.OrderType)}</BaseText>
          <View style={styles.line}>
            <BaseText style={[styles.kind, order.Side === 'Buy' ? styles.buy : styles.sell]}>
              {orderSideName(order.Side)}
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

const styles = StyleSheet.create({
  row: { gap: scaleWidth(7), marginHorizontal: scaleWidth(16) },
  last: { marginBottom: scaleHeight(30) },
  pair: {
    ...TEXT.row,
    color: COLORS.WHITE,
  },
  kind: {
    color: INK_ON_DARK.quiet,
    fontSize: scaleFont(SIZES.WIDTH < 380 ? 11 : 13),
    lineHeight: scaleFont(16),
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scaleWidth(6) },
  buy: { color: INK_ON_DARK.rise },
  sell: { color: INK_ON_DARK.fall },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(24),
    height: scaleHeight(24),
    borderRadius: scaleHeight(6),
    backgroundColor: COLORS.RHINO_LIGHT_05,
  },
});
