import { StyleSheet, View } from 'react-native';
import type { EditedOrder } from '@/actions/orders/edited_order';
import { SlidingTabs } from '@/components/tabs/sliding_tabs';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { useKeyboard } from '@/listeners/use_keyboard';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { orderTypeName } from '@/services/trading/order_options';
import { OrderSide, type OrderType } from '@/services/trading/order_vocabulary';
import { OrderTypeDropdown } from './order_dropdowns';

type Props = {
  side: OrderSide;
  setOrderSide?: (side: number) => void;
  orderType: OrderType;
  onOrderChange: () => void;
  editOrder?: EditedOrder;
};

/** Top of the order form. Contains the choice of side and order type, or describes the order that the user edits. */
export function OrderHeader({ side, setOrderSide, orderType, onOrderChange, editOrder }: Props) {
  const isBuy = side === OrderSide.Buy;
  if (editOrder) return <EditedHeader side={side} editOrder={editOrder} />;
  if (!setOrderSide) return null;
  return (
    <>
      <SlidingTabs
        titles={['advanced_trading:order_form.buy', 'advanced_trading:order_form.sell']}
        activeTabIndex={side}
        setActiveTabIndex={setOrderSide}
        style={styles.tabs}
        activeTabStyle={isBuy ? styles.buy : styles.sell}
      />
      <OrderTypeDropdown orderType={orderType} onOrderChange={onOrderChange} />
    </>
  );
}

/** Hides the title while the keyboard is open, to leave space for the form's button. */
function EditedHeader({ side, editOrder }: Required<Pick<Props, 'side' | 'editOrder'>>) {
  const { keyboardShown } = useKeyboard();
  return (
    <View>
      {keyboardShown ? null : (
        <BaseText
          accessibilityRole="header"
          textKey="advanced_trading:order_form.edit"
          style={styles.title}
        />
      )}
      <View style={styles.line}>
        <BaseText style={styles.type}>{orderTypeName(editOrder.stored.OrderType).toUpperCase()}</BaseText>
        <BaseText style={[styles.side, side === OrderSide.Buy ? styles.buyText : styles.sellText]}>
          {OrderSide[side]}
        </BaseText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { width: '100%', paddingHorizontal: 0 },
  buy: { backgroundColor: COLORS.KEPPEL },
  sell: { backgroundColor: COLORS.FROLY },
  title: { ...TEXT.title, color: COLORS.WHITE },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8), marginVertical: scaleHeight(8) },
  type: {
    ...TEXT.caption,
    paddingHorizontal: scaleWidth(6),
    paddingVertical: scaleHeight(2),
    borderRadius: scaleHeight(4),
    overflow: 'hidden',
    color: COLORS.WHITE,
    backgroundColor: COLORS.RHINO,
  },
  side: { ...TEXT.label },
  buyText: { color: INK_ON_DARK.rise },
  sellText: { color: INK_ON_DARK.fall },
});
