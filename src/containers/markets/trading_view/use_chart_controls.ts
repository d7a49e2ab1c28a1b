import { useLater } from '@/listeners/use_later';
import { useStores } from '@/stores/context';
import type { ChartData } from '@/stores/utils_store';
import type { ChartInterval } from './chart_intervals';
import { TradingViewMessageType } from './chart_page';

/** Delay in ms between closing the settings sheet and opening the sheet for the chart type. */
const SHEET_EXIT_MS = 600;

type Options = {
  send: (type: TradingViewMessageType, value?: unknown) => void;
  enterFullScreen: () => void;
};

/** Returns the actions of the buttons around the chart. Interval and chart type are stored for the next visit. */
export function useChartControls({ send, enterFullScreen }: Options) {
  const { utilsStore } = useStores();
  const { chartData, setChartData, setChooserData } = utilsStore;
  const later = useLater();
  const saveChartData = (change: Partial<ChartData>) => setChartData({ ...utilsStore.chartData, ...change });

  const setLine = (isLine: boolean) => {
    send(TradingViewMessageType.SetChartType, isLine ? 2 : 1);
    saveChartData({ isLine });
  };
  const chooseType = () =>
    setChooserData({
      title: 'trading_view:chart_type',
      isDark: true,
      data: [
        {
          title: 'trading_view:candles',
          ...CANDLES,
          active: !utilsStore.chartData.isLine,
          onPress: () => setLine(false),
        },
        {
          title: 'trading_view:line',
          ...LINE,
          active: utilsStore.chartData.isLine,
          onPress: () => setLine(true),
        },
      ],
    });

  return {
    interval: chartData.interval,
    chooseInterval(interval: ChartInterval) {
      if (interval.value === chartData.interval.value) return;
      send(TradingViewMessageType.ChangeInterval, interval.value);
      saveChartData({ interval });
    },
    showIndicators: () => send(TradingViewMessageType.ShowIndicatorsMenu),
    showSettings: () =>
      setChooserData({
        title: 'trading_view:settings',
        isDark: true,
        data: [
          {
            title: 'trading_view:chart_type',
            ...CANDLES,
            onPress: () => later(chooseType, SHEET_EXIT_MS),
          },
          {
            title: 'trading_view:chart_settings',
            iconType: 'ionicons',
            iconName: 'settings-sharp',
            ...PLAIN,
            onPress: () => send(TradingViewMessageType.ShowSettingsMenu),
          },
          {
            title: 'trading_view:full_screen',
            iconType: 'simple',
            iconName: 'size-fullscreen',
            iconSize: 20,
            ...PLAIN,
            onPress: enterFullScreen,
          },
        ],
      }),
  };
}

export type ChartControls = ReturnType<typeof useChartControls>;

const PLAIN = { withoutArrow: true };
const CANDLES = { iconType: 'material', iconName: 'candlestick-chart', iconSize: 26, ...PLAIN };
const LINE = { iconType: 'ant', iconName: 'linechart', ...PLAIN };
