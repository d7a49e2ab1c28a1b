import type { OpenOrder } from 'engine_model';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/spinner';
import { COLORS } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { useLatest } from '@/listeners/use_latest';
import { isNotchDevice } from '@/platform/scale';
import { WebPage } from '@/platform/web_page';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { getMovedOrder } from './chart_orders';
import { type OrderPrefill, parseChartMessage, TradingViewMessageType } from './chart_page';
import { FullScreenHeader, FullScreenSide } from './full_screen_bars';
import { FullScreenQuestion } from './full_screen_question';
import { BAR_HEIGHT, PortraitBar } from './portrait_bar';
import { useChartControls } from './use_chart_controls';
import { useChartPage } from './use_chart_page';
import { useFullScreen } from './use_full_screen';

type Props = {
  /**
   * Market that the chart shows. Must not change while the chart is mounted. To switch to another market, change the
   * `key`.
   */
  instrument: InstrumentConfig;
  /** If true, the chart reloads when the user returns from another screen with a chart, to show changes made there. */
  isOrigin?: boolean;
  isEdit: boolean;
  placeOrder: (prefill: OrderPrefill) => void;
  cancelOrder: (orderId: number) => void;
  /** Called when the user has dragged an open order on the chart. The order contains the new price. */
  changeOrder: (order: OpenOrder) => void;
};

/**
 * Shows the chart of one market. The chart is a web page of the exchange. Turning the phone to landscape orientation
 * opens the chart in full screen, unless the user has answered "No" in `FullScreenQuestion`.
 */
export const TradingView = observer(function TradingView({
  instrument,
  isOrigin = false,
  isEdit,
  placeOrder,
  cancelOrder,
  changeOrder,
}: Props) {
  const { tradingStore, utilsStore } = useStores();
  const { isFullScreen, enter, leave } = useFullScreen();
  const { page, load, isLoading, send, onLoaded, resendOrders } = useChartPage({
    instrument,
    isOrigin,
    isEdit,
  });
  const controls = useChartControls({ send, enterFullScreen: enter });

  const handleMessage = useLatest((data: unknown, origin: string) => {
    const report = parseChartMessage(data, origin);
    if (report?.type === TradingViewMessageType.ChartLoaded) onLoaded();
    if (report?.type === TradingViewMessageType.CancelOrder) cancelOrder(report.orderId);
    if (report?.type === TradingViewMessageType.PlaceOrder) {
      leave();
      placeOrder(report.prefill);
    }
    if (report?.type === TradingViewMessageType.CancelReplaceOrder) {
      const order = getMovedOrder(tradingStore.openOrders, report.move);
      if (order) changeOrder(order);
      resendOrders();
    }
  });

  return (
    <View style={[styles.chart, isFullScreen ? styles.fullScreen : styles.upright]}>
      {isLoading && !isFullScreen ? <Spinner style={StyleSheet.absoluteFill} /> : null}
      {isFullScreen ? <FullScreenHeader instrument={instrument} {...controls} /> : null}
      <View style={styles.middle}>
        <View collapsable={false} style={[styles.page, isLoading && styles.hidden]}>
          {load.address ? (
            <WebPage
              key={load.number}
              ref={page}
              address={load.address}
              title={i18n.t('trading_view:chart')}
              onMessage={handleMessage}
            />
          ) : null}
          <View collapsable={false} style={styles.corner} />
        </View>
        {isFullScreen ? <FullScreenSide leave={leave} {...controls} /> : null}
      </View>
      {isFullScreen || isLoading ? null : <PortraitBar {...controls} />}
      <FullScreenQuestion
        isVisible={isFullScreen && utilsStore.isAutomaticFullscreenEnabled === null}
        answer={utilsStore.setIsAutomaticFullscreenEnabled}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  chart: { flex: 1, backgroundColor: COLORS.PORT },
  upright: { paddingTop: BAR_HEIGHT },
  fullScreen: { paddingBottom: isNotchDevice ? 20 : 0 },
  middle: { flex: 1, flexDirection: 'row' },
  page: { flex: 1 },
  hidden: { opacity: 0 },
  /** Blocks touches on the logo of the chart page, which links to another website. */
  corner: { position: 'absolute', left: 28, bottom: 35, width: 60, height: 30 },
});
