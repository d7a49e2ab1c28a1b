import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { CardPage } from '@/components/wrappers/card_page';
import type { InstrumentConfig } from '@/config/web_config';
import { useKeyboard } from '@/listeners';
import type { RouteParams } from '@/navigation/routes/route_params';
import { scaleHeight } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { OrderBalance } from './order_balance';
import { OrderButton } from './order_button';
import { OrderChoices } from './order_choices';
import { OrderInputs } from './order_inputs';
import { OrderSummary } from './order_summary';
import { OrderTypeChips } from './order_type_chips';
import { SideTabs } from './side_tabs';
import { useAdvancedOrder } from './use_advanced_order';

/** One order of any type on a single page. */
export function AdvancedOrder() {
  const { params } = useRoute<RouteProp<RouteParams, 'AdvancedOrder'>>();
  const instrument = OmsService.getInstrument(params.instrumentId);
  if (!instrument) return <CardPage />; // an order could be neither priced nor sent
  return <OrderPage instrument={instrument} />;
}

const OrderPage = observer(function OrderPage({ instrument }: { instrument: InstrumentConfig }) {
  const order = useAdvancedOrder(instrument);
  const { keyboardShown } = useKeyboard();
  return (
    <CardPage
      title="advanced_trading:exchange_modal.balance"
      footer={<OrderButton {...order} />}
      contentContainerStyle={styles.content}
    >
      <OrderBalance {...order} />
      {keyboardShown ? null : <SideTabs {...order} />}
      <OrderTypeChips {...order} />
      <OrderInputs {...order} />
      <OrderChoices {...order} areTimesHidden={keyboardShown} />
      <OrderSummary {...order} />
    </CardPage>
  );
});

const styles = StyleSheet.create({ content: { gap: scaleHeight(18), paddingBottom: scaleHeight(12) } });
