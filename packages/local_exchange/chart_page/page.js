import { openMenu } from './menus.js';
import { showOrderActions } from './orders.js';

/**
 * Chart intervals, by the app's names for them. Each entry contains the unit and the number of units for the chart
 * library, and the interval's length in seconds.
 */
const PERIODS = {
  1: ['minute', 1, 60],
  5: ['minute', 5, 300],
  15: ['minute', 15, 900],
  30: ['minute', 30, 1800],
  60: ['hour', 1, 3600],
  240: ['hour', 4, 14_400],
  360: ['hour', 6, 21_600],
  720: ['hour', 12, 43_200],
  '1D': ['day', 1, 86_400],
  '7D': ['week', 1, 604_800],
};
const COUNT = 300;
/** Time between two requests for the latest candle, in ms. */
const UPDATE_MS = 2000;
const MAIN_INDICATORS = ['MA', 'EMA', 'BOLL'];
const PANE_HEIGHT = 46;
const INDICATORS = [...MAIN_INDICATORS, 'VOL', 'MACD', 'RSI'];

const query = new URLSearchParams(location.search);
const symbol = query.get('symbol') ?? '';

function openStorage() {
  try {
    return localStorage;
  } catch {
    // Browsers can deny access to the storage in an iframe. The settings then last only until the page closes.
    return {};
  }
}
const storage = openStorage();

/** The user's chart settings. The page restores them when it opens again. */
const settings = { isLine: false, hasGrid: true, indicators: ['VOL'], ...JSON.parse(storage.chart ?? '{}') };
const saveSettings = (change) => {
  Object.assign(settings, change);
  storage.chart = JSON.stringify(settings);
  draw();
};

/** Posts a message to the page's own window. On phones, the app listens there. */
const report = (type, value = null) => postMessage(JSON.stringify({ type, value }), location.origin);

const [UP, DOWN, QUIET, LINE] = ['#48AF97', '#EE6A77', '#A2A9BC', '#3C3F6C'];
const small = { size: 10, color: QUIET, family: 'system-ui' };
const axis = { axisLine: { color: LINE }, tickLine: { color: LINE }, tickText: small };
const mark = { color: QUIET, textFamily: 'system-ui' };
const legend = ['open', 'high', 'low', 'close'].map((name) => ({
  title: `${name[0].toUpperCase()} `,
  value: `{${name}}`,
}));
const chart = klinecharts.init('chart', {
  styles: {
    candle: {
      bar: {
        upColor: UP,
        upBorderColor: UP,
        upWickColor: UP,
        downColor: DOWN,
        downBorderColor: DOWN,
        downWickColor: DOWN,
      },
      area: { lineColor: '#41A0E5', point: { color: '#41A0E5' } },
      priceMark: {
        high: mark,
        low: mark,
        last: { upColor: UP, downColor: DOWN, text: { ...small, color: '#FFFFFF' } },
      },
      tooltip: {
        showRule: 'follow_cross',
        title: { show: false },
        legend: { ...small, template: legend, marginLeft: 4, marginRight: 0 },
      },
    },
    indicator: {
      bars: [{ upColor: `${UP}80`, downColor: `${DOWN}80` }],
      tooltip: { showRule: 'follow_cross', title: small, legend: small },
    },
    crosshair: { horizontal: { text: small }, vertical: { text: small } },
    xAxis: axis,
    yAxis: axis,
    separator: { color: LINE },
  },
});

function draw() {
  const line = { show: settings.hasGrid, color: '#25284E' };
  chart.setStyles({
    candle: { type: settings.isLine ? 'area' : 'candle_solid' },
    grid: { horizontal: line, vertical: line },
  });
  const shownIndicators = chart.getIndicators().map(({ name }) => name);
  for (const name of INDICATORS) {
    if (!settings.indicators.includes(name)) chart.removeIndicator({ name });
    else if (!shownIndicators.includes(name)) {
      const isMain = MAIN_INDICATORS.includes(name);
      const averages = name === 'VOL' ? { calcParams: [] } : {};
      chart.createIndicator({ name, paneId: isMain ? 'candle_pane' : name, ...averages }, true);
      if (!isMain) chart.setPaneOptions({ id: name, height: PANE_HEIGHT, minHeight: PANE_HEIGHT });
    }
  }
}

let seconds = 0;
function chooseInterval(interval) {
  const [type, span, length] = PERIODS[interval] ?? PERIODS[60];
  seconds = length;
  chart.setPeriod({ type, span });
}

async function loadCandles(count, before = '') {
  const address = new URL('/chart/candles', location.origin);
  address.search = new URLSearchParams({ symbol, seconds, count, before });
  const { rows, ...decimals } = await (await fetch(address)).json();
  const bars = rows.map(([timestamp, high, low, open, close, volume]) => ({
    timestamp,
    high,
    low,
    open,
    close,
    volume,
  }));
  return { ...decimals, bars };
}

let updateTimer;
const loader = {
  async getBars({ type, timestamp, callback }) {
    const requestedSeconds = seconds;
    const { bars } = await loadCandles(COUNT, timestamp ?? '');
    // Ignores the candles if the user has chosen a different interval while they were loading.
    if (requestedSeconds !== seconds) return;
    callback(bars, { forward: bars.length > 0 });
    if (type === 'init') report('CHART_LOADED');
  },
  subscribeBar({ callback }) {
    clearTimeout(updateTimer);
    const updateCandle = async () => {
      const requestedSeconds = seconds;
      const { bars } = await loadCandles(1).catch(() => ({ bars: [] }));
      if (requestedSeconds !== seconds) return;
      for (const bar of bars) callback(bar);
      updateTimer = setTimeout(updateCandle, UPDATE_MS);
    };
    updateTimer = setTimeout(updateCandle, UPDATE_MS);
  },
  unsubscribeBar: () => clearTimeout(updateTimer),
};

const showOrders = showOrderActions(chart, report);
const isOn = (name) => () => settings.indicators.includes(name);
const switchIndicator = (name) => () =>
  saveSettings({
    indicators: isOn(name)()
      ? settings.indicators.filter((one) => one !== name)
      : [...settings.indicators, name],
  });

const MESSAGE_HANDLERS = {
  CHANGE_INTERVAL: chooseInterval,
  SET_CHART_TYPE: (type) => saveSettings({ isLine: type === 2 }),
  SHOW_OPEN_ORDERS: showOrders,
  SHOW_INDICATORS_MENU: () =>
    openMenu(
      'Indicators',
      INDICATORS.map((name) => ({ name, isOn: isOn(name), press: switchIndicator(name) })),
    ),
  SHOW_SETTINGS_MENU: () =>
    openMenu('Chart settings', [
      {
        name: 'Grid',
        isOn: () => settings.hasGrid,
        press: () => saveSettings({ hasGrid: !settings.hasGrid }),
      },
    ]),
};

function handleMessage({ data, source }) {
  if (typeof data !== 'string') return;
  // In a browser, the app runs in the parent window, so the page forwards its own messages to that window.
  if (source === window) return parent === window ? undefined : parent.postMessage(data, '*');
  const { type, value } = JSON.parse(data);
  MESSAGE_HANDLERS[type]?.(value);
}
addEventListener('message', handleMessage);
// On Android, the app's messages arrive at the document instead of the window.
document.addEventListener('message', handleMessage);
addEventListener('resize', () => chart.resize());

chooseInterval(query.get('interval'));
const { priceDecimals, quantityDecimals } = await loadCandles(1);
chart.setSymbol({ ticker: symbol, pricePrecision: priceDecimals, volumePrecision: quantityDecimals });
chart.setDataLoader(loader);
draw();
