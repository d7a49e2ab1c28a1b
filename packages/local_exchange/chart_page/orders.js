import { openMenu } from './menus.js';

const LIMIT = 2;
const STOP = 3;
const SIDES = ['Buy', 'Sell'];
const COLORS = ['#6CD3BB', '#F07F8A'];

const host = document.querySelector('#orders');
const add = document.querySelector('#add');
const lines = new Map();
/**
 * Time in ms between scrolling or zooming the chart and moving the order lines. By then, the chart has redrawn its
 * price axis.
 */
const DRAWING_MS = 30;

/**
 * Shows open orders as lines on the chart, which the user can drag or cancel. Also shows a button that creates an order
 * at the price under the crosshair.
 */
export function showOrderActions(chart, report) {
  const format = (price) =>
    price.toLocaleString('en', { minimumFractionDigits: decimals(), useGrouping: true });
  const decimals = () => chart.getSymbol()?.pricePrecision ?? 2;
  const pane = { paneId: 'candle_pane', absolute: true };
  const getY = (price) => chart.convertToPixel({ value: price }, pane).y;
  const getPrice = (y) => Number(chart.convertFromPixel([{ y }], pane)[0].value.toFixed(decimals()));

  function draw(order) {
    const { orderId, side, orderType, quantity } = order;
    const line = document.createElement('div');
    line.className = 'order';
    line.style.setProperty('--side', COLORS[side]);
    line.innerHTML =
      '<div class="label"><span></span><button class="cancel">×</button></div><div class="price"></div>';
    const [label, price] = line.children;
    const kind = orderType === STOP ? 'Stop' : 'Limit';
    label.firstChild.textContent = `${SIDES[side]} ${quantity} ${kind}`;
    const cancel = label.lastChild;
    cancel.ariaLabel = `Cancel order ${orderId}`;
    cancel.addEventListener('click', () => report('CANCEL_ORDER', { orderId }));

    const state = { line, value: order.price || order.stopPrice, text: price };
    label.firstChild.addEventListener('pointerdown', (event) => {
      const start = state.value;
      label.setPointerCapture(event.pointerId);
      label.onpointermove = ({ clientY }) => {
        state.value = getPrice(clientY);
        positionLines();
      };
      label.onpointerup = () => {
        label.onpointermove = null;
        label.onpointerup = null;
        if (state.value === start) return;
        const prices = { limitPrice: state.value, stopPrice: state.value };
        report('CANCEL_REPLACE_ORDER', { replaceParams: { orderId, ...prices } });
      };
    });
    return state;
  }

  function positionLines() {
    const height = chart.getSize('candle_pane')?.height ?? 0;
    for (const { line, value, text } of lines.values()) {
      const y = getY(value);
      line.hidden = !(y > 0 && y < height);
      line.style.transform = `translateY(${y}px)`;
      text.textContent = format(value);
    }
  }
  let isScheduled = false;
  const schedulePositioning = () => {
    if (isScheduled) return;
    isScheduled = true;
    setTimeout(() => {
      isScheduled = false;
      positionLines();
    }, DRAWING_MS);
  };
  // Scrolling, zooming and dragging can change the price axis, so the order lines have to move.
  for (const action of ['onVisibleRangeChange', 'onScroll', 'onZoom', 'onPaneDrag'])
    chart.subscribeAction(action, schedulePositioning);

  // A tap on the chart shows the crosshair. The button for a new order then appears at the same height.
  document.querySelector('#chart').addEventListener('pointerdown', () => {
    add.hidden = true;
  });
  chart.subscribeAction('onCrosshairChange', ({ y, paneId } = {}) => {
    add.hidden = paneId !== 'candle_pane';
    add.style.top = `${y}px`;
    add.onclick = () => {
      const price = getPrice(y);
      const last = chart.getDataList().at(-1)?.close ?? price;
      const kinds = price < last ? [LIMIT, STOP] : [STOP, LIMIT];
      openMenu(
        `Order at ${format(price)}`,
        SIDES.map((name, side) => ({
          name: `${name} ${kinds[side] === LIMIT ? 'Limit' : 'Stop'}`,
          press: () => report('PLACE_ORDER', { prefillParams: { side, type: kinds[side], price } }),
        })),
      );
      add.hidden = true;
    };
  });

  return (orders) => {
    lines.clear();
    for (const order of orders) lines.set(order.orderId, draw(order));
    host.replaceChildren(...[...lines.values()].map(({ line }) => line));
    positionLines();
  };
}
