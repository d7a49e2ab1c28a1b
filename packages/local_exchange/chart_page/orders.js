import { openMenu } from './menus.js';

const LIMIT = 2;
const STOP = 3;
const SIDES = ['Buy', 'Sell'];
const COLORS = ['#6CD3BB', '#F07F8A'];

const host = document.querySelector('#orders');
const add = document.querySelector('#add');
const lines = new Map();
/** Time until the chart has drawn its new state. */
const DRAWN_MS = 30;

/** Draws open orders as lines that can be dragged and cancelled, and a button to create an order at a price. */
export function showOrderActions(chart, report) {
  const format = (price) =>
    price.toLocaleString('en', { minimumFractionDigits: decimals(), useGrouping: true });
  const decimals = () => chart.getSymbol()?.pricePrecision ?? 2;
  const pane = { paneId: 'candle_pane', absolute: true };
  const heightOf = (price) => chart.convertToPixel({ value: price }, pane).y;
  const priceAt = (y) => Number(chart.convertFromPixel([{ y }], pane)[0].value.toFixed(decimals()));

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

    const shown = { line, value: order.price || order.stopPrice, text: price };
    label.firstChild.addEventListener('pointerdown', (event) => {
      const start = shown.value;
      label.setPointerCapture(event.pointerId);
      label.onpointermove = ({ clientY }) => {
        shown.value = priceAt(clientY);
        place();
      };
      label.onpointerup = () => {
        label.onpointermove = null;
        label.onpointerup = null;
        if (shown.value === start) return;
        const prices = { limitPrice: shown.value, stopPrice: shown.value };
        report('CANCEL_REPLACE_ORDER', { replaceParams: { orderId, ...prices } });
      };
    });
    return shown;
  }

  function place() {
    const height = chart.getSize('candle_pane')?.height ?? 0;
    for (const { line, value, text } of lines.values()) {
      const y = heightOf(value);
      line.hidden = !(y > 0 && y < height);
      line.style.transform = `translateY(${y}px)`;
      text.textContent = format(value);
    }
  }
  let isWaiting = false;
  const placeSoon = () => {
    if (isWaiting) return;
    isWaiting = true;
    setTimeout(() => {
      isWaiting = false;
      place();
    }, DRAWN_MS);
  };
  // the price axis changes with the visible candles
  for (const action of ['onVisibleRangeChange', 'onScroll', 'onZoom', 'onPaneDrag'])
    chart.subscribeAction(action, placeSoon);

  // a tap shows the crosshair, and the button for a new order beside it
  document.querySelector('#chart').addEventListener('pointerdown', () => {
    add.hidden = true;
  });
  chart.subscribeAction('onCrosshairChange', ({ y, paneId } = {}) => {
    add.hidden = paneId !== 'candle_pane';
    add.style.top = `${y}px`;
    add.onclick = () => {
      const price = priceAt(y);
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
    place();
  };
}
