/*
 * Lays out the page for entering an order, for the instrument named in the route. The outer
 * component finds the instrument, and the inner one calls useAdvancedOrder once and spreads its
 * result over the balance, the inputs, the choices, the summary and the button. These parts thus
 * share one draft and one market, and a change made in one of them reaches the others through that
 * hook.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { CardPage } from '@/components/wrappers/card_page';
import type { InstrumentConfig } from '@/config/web_config';
import { useKeyboard } from '@/listeners/use_keyboard';
import type { RouteParams } from '@/navigation/routes/route_params';
import { scaleHeight } from '@/platform/scale';
import type { Level2Row } from '@/services/level2_row';
import { OmsService } from '@/services/oms_service';
import { getBestPrice } from '@/services/trading/book';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { i18n, phrase } from '@/translations';
import { OrderTypeChips } from '../order_parts/order_type_chips';
import { SideTabs } from '../order_parts/side_tabs';
import { OrderBalance } from './order_balance';
import { OrderButton } from './order_button';
import { OrderChoices } from './order_choices';
import { OrderInputs } from './order_inputs';
import { OrderSummary } from './order_summary';
import { useAdvancedOrder } from './use_advanced_order';

/** Page on which the user enters one order of any type. */
export function AdvancedOrder() {
  const { params } = useRoute<RouteProp<RouteParams, 'AdvancedOrder'>>();
  const instrument = OmsService.getInstrument(params.instrumentId);
  if (!instrument) return <CardPage />; // an order needs the instrument's configuration
  return <OrderPage instrument={instrument} />;
}

/**
 * This is a component of its own because hooks can't follow the early return above:
 * useAdvancedOrder needs an instrument that exists. As an observer it renders again when store
 * values that it reads change.
 */
const OrderPage = observer(function OrderPage({ instrument }: { instrument: InstrumentConfig }) {
  const order = useAdvancedOrder(instrument);
  // While the keyboard is open, the side tabs and the time in force are hidden, which leaves more
  // room for the inputs.
  const { keyboardShown } = useKeyboard();
  return (
    <CardPage
      title={phrase(i18n.t('advanced_trading:exchange_modal.balance').toUpperCase())}
      footer={<OrderButton {...order} />}
      contentContainerStyle={styles.content}
    >
      <OrderBalance {...order} />
      {keyboardShown ? null : (
        <SideTabs
          chosen={order.draft.side}
          choose={order.chooseSide}
          prices={bestPrices(order.market.levels)}
          decimals={instrument.priceDecimals}
        />
      )}
      <OrderTypeChips chosen={order.draft.type} choose={order.chooseType} />
      <OrderInputs {...order} />
      <OrderChoices {...order} isTimeInForceHidden={keyboardShown} />
      <OrderSummary {...order} />
    </CardPage>
  );
});

/**
 * Without levels the result is undefined, so the tabs get no prices at all. As the function is
 * only called during rendering, it can be defined below the component that uses it.
 */
const bestPrices = (levels?: readonly Level2Row[]) =>
  levels && {
    [OrderSide.Buy]: getBestPrice(OrderSide.Buy, levels),
    [OrderSide.Sell]: getBestPrice(OrderSide.Sell, levels),
  };

const styles = StyleSheet.create({ content: { gap: scaleHeight(18), paddingBottom: scaleHeight(12) } });
