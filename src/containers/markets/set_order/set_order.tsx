import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { FixedTextSize } from '@/components/text/text_size';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS, SIZES } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { animateLayout } from '@/platform/layout_animation';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { OrderType } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { NoMarket } from '../no_market';
import { OrderForm } from '../order_form/order_form';
import { FORM_WIDTH } from '../order_form/row';
import { useOrderEditing } from '../trading_parts/editing/use_order_editing';
import { useFollowedBook } from '../trading_parts/use_followed_book';
import { TradingView } from '../trading_view/trading_view';
import { useFullScreenPage } from '../trading_view/use_full_screen_page';
import { OrderBook } from './order_book/order_book';
import { OrderLists } from './order_lists';
import { SetOrderHeader } from './set_order_header';
import { useOrderChoice } from './use_order_choice';

/** Order types for which the user can choose a price in the order book. */
const WITH_PRICE = [OrderType.Limit, OrderType.Stop];

/** Order page of one market. Shows the order book beside the form, and open orders and recent trades below. */
export function SetOrder() {
  const { params } = useRoute<RouteProp<RouteParams, 'SetOrder'>>();
  const instrument = OmsService.getInstrument(params.instrumentId);
  if (!instrument) return <NoMarket />;
  return <OrderPage instrument={instrument} />;
}

const OrderPage = observer(function OrderPage({ instrument }: { instrument: InstrumentConfig }) {
  const { setIsChartRefreshingNeeded } = useStores().utilsStore;
  const choice = useOrderChoice(instrument.priceDecimals);
  const editing = useOrderEditing();
  const [isChartShown, setChartShown] = useState(false);
  const { isFullScreen, pageStyle } = useFullScreenPage();
  const page = useRef<ScrollView>(null);

  const toggleChart = () => {
    // Reload the trading screen's chart when the user goes back, so that it shows changes made in this page's chart.
    setIsChartRefreshingNeeded(true);
    animateLayout();
    setChartShown(!isChartShown);
    page.current?.scrollTo({ y: 0, animated: true });
  };
  const header = (
    <SetOrderHeader instrument={instrument} isChartShown={isChartShown} toggleChart={toggleChart} />
  );
  return (
    <View style={[styles.page, pageStyle]}>
      <BaseWrapper
        refProp={page}
        bounces={false}
        scrollEnabled={!isFullScreen}
        header={isFullScreen ? null : header}
        contentContainerStyle={isFullScreen ? styles.fullContent : styles.content}
      >
        {isChartShown ? (
          <View style={isFullScreen ? styles.fullChart : styles.chart}>
            <TradingView
              instrument={instrument}
              isEdit={editing.isEditing}
              placeOrder={choice.takePrefill}
              cancelOrder={editing.cancelOrder}
              changeOrder={editing.editOrder}
            />
          </View>
        ) : null}
        {/* Hidden instead of unmounted while the chart is in full screen, so that the form keeps its contents. */}
        <View style={isFullScreen && styles.hidden}>
          <BookAndForm instrument={instrument} choice={choice} />
          <OrderLists instrument={instrument} editing={editing} />
        </View>
      </BaseWrapper>
      {editing.panels}
    </View>
  );
});

type Props = { instrument: InstrumentConfig; choice: ReturnType<typeof useOrderChoice> };

function BookAndForm({ instrument, choice }: Props) {
  const book = useFollowedBook(instrument.instrumentId);
  return (
    <View style={styles.columns}>
      <View style={styles.book}>
        <FixedTextSize value>
          <OrderBook
            instrument={instrument}
            book={book}
            disabled={!WITH_PRICE.includes(choice.orderType)}
            setDefaultPriceLimit={choice.offerPrice}
          />
        </FixedTextSize>
      </View>
      <View style={styles.form}>
        <OrderForm
          side={choice.side}
          setOrderSide={choice.setSide}
          orderType={choice.orderType}
          onOrderChange={choice.chooseType}
          instrument={instrument}
          book={book}
          defaultPriceLimit={choice.defaultPriceLimit}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.PORT_GORE },
  chart: { height: SIZES.ADVANCED_CHART_HEIGHT, marginTop: scaleHeight(6) },
  fullChart: { flex: 1 },
  fullContent: { flex: 1, paddingHorizontal: 0 },
  hidden: { display: 'none' },
  content: { paddingHorizontal: 0, paddingBottom: aboveSystemBar(scaleHeight(40)) },
  columns: {
    flexDirection: 'row',
    gap: scaleWidth(10),
    marginVertical: scaleHeight(14),
    paddingHorizontal: scaleWidth(10),
  },
  book: { flex: 1 },
  form: { width: FORM_WIDTH },
});
