import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, type ScrollView, StyleSheet, View } from 'react-native';
import { BaseTopTabs } from '@/components/tabs/base_top_tabs';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS, SIZES } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { MathService } from '@/services/math_service';
import { OmsService } from '@/services/oms_service';
import { ORDERS } from '@/services/trading/order_options';
import { type OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { useOrderEditing } from '../trading_parts/editing/use_order_editing';
import { Orders } from '../trading_parts/lists/orders';
import { Recent } from '../trading_parts/lists/recent';
import { useFollowedBook } from '../trading_parts/use_followed_book';
import type { OrderPrefill } from '../trading_view/chart_page';
import { TradingView } from '../trading_view/trading_view';
import { useFullScreenPage } from '../trading_view/use_full_screen_page';
import { OrderBook } from './order_book/order_book';
import { OrderForm } from './order_form/order_form';
import { SetOrderHeader } from './set_order_header';

enum SetOrderTab {
  OpenOrders = 0,
  RecentTab = 1,
}

/** Only these take a price of the book. */
const WITH_PRICE = [OrderType.Limit, OrderType.Stop];

/** The order page of one market: the live book beside the form, open orders and recent trades below. */
export const SetOrder = observer(() => {
  const { params } = useRoute<RouteProp<RouteParams, 'SetOrder'>>();
  const { setChooserData, setIsChartRefreshingNeeded } = useStores().utilsStore;
  const instrument = OmsService.getInstrument(params.instrumentId);
  const book = useFollowedBook(instrument?.instrumentId);
  const [side, setSide] = useState<OrderSide>(params.side);
  const [orderType, setOrderType] = useState<OrderType>(params.orderType || OrderType.Market);
  const [defaultPriceLimit, setDefaultPriceLimit] = useState(
    params.price ? { price: params.price } : undefined,
  );
  const [tab, setTab] = useState(SetOrderTab.OpenOrders);
  const editing = useOrderEditing();
  const [isChartShown, setChartShown] = useState(false);
  const { isFullScreen, pageStyle } = useFullScreenPage();
  const page = useRef<ScrollView>(null);

  // the form of a new type has taken it by now
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each change of type
  useEffect(() => setDefaultPriceLimit(undefined), [orderType]);
  const offerPrice = useCallback((price: string) => setDefaultPriceLimit({ price }), []);

  const chooseType = () => {
    Keyboard.dismiss();
    setChooserData({
      title: 'advanced_trading:order_type',
      isDark: true,
      data: ORDERS.map(({ title, type }) => ({
        title,
        active: type === orderType,
        onPress: () => setOrderType(type),
      })),
    });
  };

  if (!instrument) return <BaseWrapper backButton />; // an order could be neither priced nor sent

  const toggleChart = () => {
    setIsChartRefreshingNeeded(true); // the chart of the screen below may know less than this one
    animateLayout();
    setChartShown(!isChartShown);
    page.current?.scrollTo({ y: 0, animated: true });
  };
  const takePrefill = (prefill: OrderPrefill) => {
    setOrderType(prefill.type);
    setSide(prefill.side);
    if (prefill.price) offerPrice(MathService.toFormat(prefill.price, instrument.priceDecimals));
  };
  const chart = (
    <View style={isFullScreen ? styles.fullChart : styles.chart}>
      <TradingView
        instrument={instrument}
        isEdit={editing.isEditing}
        placeOrder={takePrefill}
        cancelOrder={editing.cancelOrder}
        changeOrder={editing.editOrder}
      />
    </View>
  );
  return (
    <View style={[styles.page, pageStyle]}>
      <BaseWrapper
        refProp={page}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        scrollEnabled={!isFullScreen}
        header={
          isFullScreen ? null : (
            <SetOrderHeader instrument={instrument} isChartShown={isChartShown} toggleChart={toggleChart} />
          )
        }
        contentContainerStyle={isFullScreen ? styles.fullContent : styles.content}
      >
        {isChartShown ? chart : null}
        {/* what has been typed stays while the chart fills the phone */}
        <View style={isFullScreen && styles.hidden}>
          <View style={styles.columns}>
            <View style={styles.book}>
              <OrderBook
                instrument={instrument}
                book={book}
                disabled={!WITH_PRICE.includes(orderType)}
                setDefaultPriceLimit={offerPrice}
              />
            </View>
            <View style={styles.form}>
              <OrderForm
                side={side}
                setOrderSide={setSide}
                orderType={orderType}
                onOrderChange={chooseType}
                instrument={instrument}
                book={book}
                defaultPriceLimit={defaultPriceLimit}
              />
            </View>
          </View>
          <BaseTopTabs
            darkMode
            tabs={['advanced_trading:tabs.open_orders', 'advanced_trading:tabs.recent']}
            activeTabIndex={tab}
            setActiveTab={setTab}
            tabsWrapperStyle={styles.tabs}
          />
          {tab === SetOrderTab.OpenOrders ? (
            <Orders simpleView editOrder={editing.editOrder} setCancelOrderVisible={editing.askToCancel} />
          ) : (
            <Recent simpleView instrument={instrument} />
          )}
        </View>
      </BaseWrapper>
      {editing.panels}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.PORT_GORE },
  chart: { height: SIZES.ADVANCED_CHART_HEIGHT, marginTop: scaleHeight(6) },
  fullChart: { flex: 1 },
  fullContent: { flex: 1, paddingHorizontal: 0 },
  hidden: { display: 'none' },
  content: { paddingHorizontal: 0, paddingBottom: scaleHeight(40) },
  columns: {
    flexDirection: 'row',
    gap: scaleWidth(10),
    marginVertical: scaleHeight(14),
    paddingHorizontal: scaleWidth(10),
  },
  book: { width: '40%' },
  form: { flex: 1 },
  tabs: { marginBottom: scaleHeight(12) },
});
